import { useState } from 'react';
import { View } from 'react-native';
import type { SessionPerson } from '@/foundation/session/records';
import { useSession } from '@/foundation/session/session';
import { Btn } from '@/foundation/ui/Btn';
import { SavedNote } from '@/foundation/ui/edit/SavedNote';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Section } from '@/foundation/ui/Section';
import { Err, H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { rename, setShareName } from '@/kits/family/calls';
import { ShareName } from '@/kits/family/ShareName';
import { FieldRow } from '../kit/FieldRow';
import { useNameDraft } from '../kit/useNameDraft';

export function MyName({ person }: { person: SessionPerson }) {
  const { reload } = useSession();
  const { note, setNote, error, run } = useAction();
  const draft = useNameDraft(person.name, (name) =>
    run(async () => {
      await rename(person.id, name);
      await reload();
    }, 'Name saved.'),
  );

  function type(text: string) {
    setNote('');
    draft.setText(text);
  }

  return (
    <Section title="🙂 Your name" sub="What the family sees on the screens, like “Alex” or “Mom”.">
      <FieldRow label="Your name" maxLength={40} value={draft.text} onChangeText={type}>
        <Btn label="Save name" kind="primary" disabled={!draft.changed} onPress={draft.save} />
      </FieldRow>
      <Err msg={error} />
      <SavedNote note={note && `✅ ${note}`} />
      <MyShareName person={person} />
    </Section>
  );
}

function MyShareName({ person }: { person: SessionPerson }) {
  const { reload } = useSession();
  const { note, setNote, error, run } = useAction();
  // Null until something is typed, so that the field follows the saved name.
  const [typed, setTyped] = useState<string | null>(null);
  const saved = person.shareName || person.name;
  const text = typed ?? saved;

  function type(newText: string) {
    setNote('');
    setTyped(newText);
  }

  const save = () =>
    run(
      async () => {
        const { shareName } = await setShareName(person.id, text.trim() || null);
        await reload();
        setTyped((newest) => (newest === typed ? null : newest));
        return shareName || person.name;
      },
      (shown) => `Connected families see ${shown}.`,
    );

  useUnsaved(text.trim() !== saved, save);

  return (
    <View style={s.section}>
      <H>🌍 Name other families see</H>
      <ShareName name={person.name} v={text} onChange={type} onSave={save} />
      <Err msg={error} />
      <SavedNote note={note && `✅ ${note}`} />
    </View>
  );
}

const s = themed(() => ({
  section: { gap: 10, marginTop: 6, paddingTop: 14, borderTopWidth: 1, borderTopColor: c.line },
}));
