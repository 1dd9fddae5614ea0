import { useState } from 'react';
import { t } from '@/foundation/language/t';
import { same } from '@/foundation/ui/edit/cardEdit';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err } from '@/foundation/ui/text';
import { Sheet } from '../kit/list/Sheet';
import { MAX_LIST_EMOJI, MAX_LIST_NAME, type ListDraft } from './records';

interface Props {
  start: ListDraft;
  error: string;
  onClose: () => void;
  onSave: (draft: ListDraft) => unknown;
}

export function ListSheet({ start, error, onClose, onSave }: Props) {
  const [draft, setDraft] = useState(start);
  useUnsaved(!same(draft, start));
  return (
    <Sheet title={t(draft.id ? 'Change list' : 'New list')} onClose={onClose}>
      <Field
        label={t('Name')}
        value={draft.name}
        maxLength={MAX_LIST_NAME}
        autoFocus
        onChangeText={(name) => setDraft({ ...draft, name })}
      />
      <Field
        label={t('Emoji (optional)')}
        value={draft.emoji}
        maxLength={MAX_LIST_EMOJI}
        placeholder="🎒"
        onChangeText={(emoji) => setDraft({ ...draft, emoji })}
      />
      <Err msg={error} />
      <SheetButtons
        saveLabel={t(draft.id ? 'Save' : 'Make it')}
        onCancel={onClose}
        onSave={() => onSave(draft)}
      />
    </Sheet>
  );
}
