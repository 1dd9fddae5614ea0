import { useState } from 'react';
import { current, sessionActions } from '@/foundation/session/session';
import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { rename, setShareName } from '@/kits/family/calls';
import { ShareName } from '@/kits/family/ShareName';
import { LONGEST_NAME, type FamilyPerson } from './records';
import type { PersonProps } from './useFamily';

async function reloadIfMe({ id }: FamilyPerson) {
  if (id === current.me?.me?.id) await sessionActions.reload();
}

export function NameEditor({ person, family }: PersonProps) {
  const [typed, setTyped] = useState(person.name);
  useUnsaved(typed !== person.name);
  const name = typed.trim();
  const close = () => family.closeEditor('name', person.id);

  const saveName = () =>
    family.act(person.id, async () => {
      if (!name) throw new Error('Type a name.');
      if (name === person.name) return close();
      await rename(person.id, name);
      close();
      await reloadIfMe(person);
      return { note: `${person.name} is now called ${name}.` };
    });

  return (
    <>
      <Field
        label="Name (what the family sees)"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={saveName}
        maxLength={LONGEST_NAME}
        autoFocus
      />
      <Row>
        <Btn label="Save name" kind="primary" disabled={!name} onPress={saveName} />
        <Btn label="Cancel" onPress={close} />
      </Row>
    </>
  );
}

export function ShareNameEditor({ person, family }: PersonProps) {
  const before = person.shareName || person.name;
  const [typed, setTyped] = useState(before);
  useUnsaved(typed !== before);
  const close = () => family.closeEditor('share', person.id);

  const saveShare = () =>
    family.act(person.id, async () => {
      if (typed.trim() === before) return close();
      const { shareName } = await setShareName(person.id, typed.trim() || null);
      close();
      await reloadIfMe(person);
      return {
        note: shareName
          ? `Connected families now see ${shareName} for ${person.name}.`
          : `Connected families see ${person.name}.`,
      };
    });

  return <ShareName name={person.name} v={typed} onChange={setTyped} onSave={saveShare} onCancel={close} />;
}
