import { useState } from 'react';
import { cutText } from '@/foundation/cutText';
import { t } from '@/foundation/language/t';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Input } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Sheet } from '../kit/Sheet';
import { Swatch } from '../kit/tools';
import { LONGEST_TEXT, MIND_COLORS } from './edits';
import type { OpenBubble } from './useMindEdits';

interface Props {
  node: OpenBubble;
  onSave: (node: OpenBubble) => void;
  /** Not given for a new bubble. */
  onRemove?: () => void;
  onClose: () => void;
}

export function BubbleSheet({ node, onSave, onRemove, onClose }: Props) {
  const [typed, setTyped] = useState(node.t);
  const [colour, setColour] = useState(node.c);
  useUnsaved(typed !== node.t);
  const text = cutText(typed.trim(), LONGEST_TEXT);

  function save() {
    if (text) onSave({ ...node, t: text, c: colour });
  }

  return (
    <Sheet title={onRemove ? t('Change bubble') : t('New bubble')} onClose={onClose}>
      <Input
        autoFocus
        placeholder={t('A few words')}
        maxLength={LONGEST_TEXT}
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={save}
      />
      <Row>
        {MIND_COLORS.map((each) => (
          <Swatch key={each} color={each} on={each === colour} onPress={() => setColour(each)} />
        ))}
      </Row>
      <SheetButtons
        saveLabel={onRemove ? t('Save') : t('Add')}
        saveDisabled={!text}
        onRemove={onRemove}
        onCancel={onClose}
        onSave={save}
      />
    </Sheet>
  );
}
