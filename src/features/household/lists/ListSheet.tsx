import { t } from '@/foundation/language/t';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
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
  const { draft, changed, field } = useFields(start);
  useUnsaved(changed);
  return (
    <Sheet title={t(draft.id ? 'Change list' : 'New list')} onClose={onClose}>
      <Field label={t('Name')} maxLength={MAX_LIST_NAME} autoFocus {...field('name')} />
      <Field label={t('Emoji (optional)')} maxLength={MAX_LIST_EMOJI} placeholder="🎒" {...field('emoji')} />
      <Err msg={error} />
      <SheetButtons
        saveLabel={t(draft.id ? 'Save' : 'Make it')}
        onCancel={onClose}
        onSave={() => onSave(draft)}
      />
    </Sheet>
  );
}
