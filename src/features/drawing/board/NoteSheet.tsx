import { useState } from 'react';
import { HUE } from '@/foundation/ui/colors';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Input } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { c, themed } from '@/foundation/ui/theme';
import { NOTE_COLORS } from '../kit/paper';
import { Sheet } from '../kit/Sheet';
import { Swatch } from '../kit/tools';

const LONGEST_NOTE = 160;

interface Props {
  onStick: (text: string, colour: string) => void;
  onClose: () => void;
}

export function NoteSheet({ onStick, onClose }: Props) {
  const [text, setText] = useState('');
  const [colour, setColour] = useState<string>(NOTE_COLORS[0]);
  useUnsaved(!!text.trim());
  return (
    <Sheet title="Sticky note" bg={colour} onClose={onClose}>
      <Input
        aria-label="Note text"
        multiline
        autoFocus
        maxLength={LONGEST_NOTE}
        value={text}
        onChangeText={setText}
        errorColor={c.danger}
        style={s.text}
      />
      <Row>
        {NOTE_COLORS.map((each) => (
          <Swatch
            key={each}
            label="Note colour"
            color={each}
            size={44}
            ring={HUE.ink}
            on={each === colour}
            onPress={() => setColour(each)}
          />
        ))}
      </Row>
      <SheetButtons
        saveLabel="Stick it"
        saveDisabled={!text.trim()}
        onCancel={onClose}
        onSave={() => onStick(text.trim(), colour)}
      />
    </Sheet>
  );
}

const s = themed(() => ({
  text: {
    minHeight: 110,
    borderColor: 'transparent',
    backgroundColor: 'rgba(255,255,255,0.6)',
    fontSize: 19,
    fontWeight: '700',
    color: HUE.ink,
  },
}));
