import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Input } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { Dialog } from '@/foundation/ui/overlay/Dialog';
import { P } from '@/foundation/ui/text';
import type { HaItem, HaOp } from '../entities/records';
import type { Control } from './tiles';

interface Props {
  item: HaItem;
  control: Control;
  onYes: (op: HaOp) => void;
  onCancel: () => void;
}

/** The last question before anything that can open the house or set the alarm. */
export function Confirmation({ item, control: { op, label }, onYes, onCancel }: Props) {
  const [code, setCode] = useState('');
  return (
    <Dialog title={`${label}?`} onClose={onCancel}>
      <P>{item.name}</P>
      {item.kind === 'alarm' && item.alarm.code && (
        <Input
          placeholder="Alarm code"
          secureTextEntry
          keyboardType={item.alarm.digits ? 'number-pad' : 'default'}
          autoCapitalize="none"
          autoComplete="off"
          value={code}
          onChangeText={setCode}
        />
      )}
      <Row>
        <Btn label="Cancel" onPress={onCancel} />
        <Btn
          kind="primary"
          label={`Yes, ${label.toLowerCase()}`}
          onPress={() => onYes(op.op === 'alarm' ? { ...op, code } : op)}
        />
      </Row>
    </Dialog>
  );
}
