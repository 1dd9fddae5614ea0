import { t } from '@/foundation/language/t';
import { useMe } from '@/foundation/session/useMe';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err } from '@/foundation/ui/text';
import { dayFrom, dueText } from '../kit/due';
import { ChipChoices } from '../kit/list/ChipChoices';
import { Sheet } from '../kit/list/Sheet';
import { changesOf } from './calls';
import { PersonChips } from './PersonChips';
import { MAX_CARD_NOTE, MAX_CARD_TITLE, type BoardCard, type BoardPerson, type CardChanges } from './records';

interface Props {
  card: BoardCard;
  people: BoardPerson[];
  error: string;
  onClose: () => void;
  onSave: (changes: CardChanges) => unknown;
  onRemove: () => unknown;
}

export function EditSheet({ card, people, error, onClose, onSave, onRemove }: Props) {
  const grownup = useMe().role === 'grownup';
  const { draft, changed, change, field } = useFields(() => changesOf(card));
  const { due, personId } = draft;
  useUnsaved(changed);
  const dueDays = [
    [null, t('No date')],
    [dayFrom(0), t('Today')],
    [dayFrom(1), t('Tomorrow')],
    [dayFrom(7), t('Next week')],
  ] as const;

  return (
    <Sheet title={t('Change card')} onClose={onClose}>
      <Field label={t('What')} maxLength={MAX_CARD_TITLE} {...field('title')} />
      <Field label={t('Note (optional)')} maxLength={MAX_CARD_NOTE} multiline {...field('note')} />
      <ChipRow label={t('Due')}>
        <ChipChoices
          options={dueDays}
          value={due}
          otherLabel={dueText(due)}
          onChange={(due) => change({ due })}
        />
      </ChipRow>
      {grownup && (
        <PersonChips
          label={t('Whose board')}
          people={people}
          chosenId={personId}
          onChoose={(personId) => change({ personId })}
        />
      )}
      <Err msg={error} />
      <SheetButtons
        onRemove={onRemove}
        onCancel={onClose}
        onSave={() => onSave(grownup ? draft : { ...draft, personId: undefined })}
      />
    </Sheet>
  );
}
