import { useState } from 'react';
import { t } from '@/foundation/language/t';
import type { Person } from '@/foundation/session/records';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Input } from '@/foundation/ui/Field';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { EndRow } from '@/foundation/ui/layout';
import { Pill } from '@/foundation/ui/Pill';
import { Err } from '@/foundation/ui/text';
import { Sheet } from './Sheet';

const LONGEST_TITLE = 60;

export interface SaveChoice {
  title: string;
  personId: string | null;
  asNew: boolean;
}

interface Props {
  people: readonly Person[];
  title: string;
  /** Null is the family. Without it, a grown-up starts with their own name. */
  personId?: string | null;
  /** Set for a drawing that has been saved before. */
  existing?: { canChange: boolean };
  onSave: (choice: SaveChoice) => Promise<void>;
  onClose: () => void;
}

export function SaveSheet({ people, existing, onSave, onClose, ...first }: Props) {
  const { role, me } = useMe();
  const ownId = me?.id ?? null;
  const usualPerson = role === 'grownup' ? ownId : null;
  const [title, setTitle] = useState(first.title);
  const [chosen, choose] = useState(first.personId === undefined ? usualPerson : first.personId);
  useUnsaved(title !== first.title);
  const { busy, error, run } = useAction();

  const save = (asNew: boolean) =>
    run(() => onSave({ title: title.trim(), personId: role === 'kid' ? ownId : chosen, asNew }));

  return (
    <Sheet title={existing ? t('Save this drawing') : t('Save to the gallery')} onClose={onClose}>
      <Input
        value={title}
        onChangeText={setTitle}
        placeholder={t('Name it (if you like)')}
        maxLength={LONGEST_TITLE}
      />
      {role !== 'kid' && (
        <ChipRow label={t('Who drew it?')}>
          {people.map(({ id, name, color }) => (
            <Pill
              key={id}
              label={name}
              color={color ?? undefined}
              on={chosen === id}
              onPress={() => choose(id)}
            />
          ))}
          <Pill label={t('Family')} on={chosen === null} onPress={() => choose(null)} />
        </ChipRow>
      )}
      <Err msg={error} />
      <EndRow>
        <Btn label={t('Cancel')} onPress={onClose} />
        {existing?.canChange && (
          <Btn label={t('Save changes')} kind="primary" busy={busy} onPress={() => save(false)} />
        )}
        <Btn
          label={existing ? t('Save as new') : t('Save')}
          kind={existing?.canChange ? 'plain' : 'primary'}
          busy={busy}
          onPress={() => save(true)}
        />
      </EndRow>
    </Sheet>
  );
}
