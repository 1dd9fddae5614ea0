import type { Person } from '@/foundation/session/records';
import { toggled } from '@/foundation/toggled';
import { Chip } from '@/foundation/ui/Chip';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { FlagChip } from '@/foundation/ui/FlagChip';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Card, Row } from '@/foundation/ui/layout';
import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { personColor } from '@/foundation/ui/personColor';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { MAX_WORDS, type BroadcastPreset, type SendRequest } from '../records';
import { NEW_DRAFT, requestOf } from './draft';

const SWITCHES = [
  { name: 'speak', label: 'Say it out loud', color: 'sky' },
  { name: 'screens', label: 'Kitchen screens too', color: 'plum' },
  { name: 'relay', label: 'House speakers too', color: 'slate' },
  { name: 'urgent', label: 'Important', color: 'tomato' },
] as const;

interface Props {
  people: Person[];
  presets: BroadcastPreset[];
  /** Returns whether it was sent. */
  onSend: (request: SendRequest) => Promise<boolean>;
}

export function MessageCard({ people, presets, onSend }: Props) {
  const { draft: choices, change } = useFields(NEW_DRAFT);
  // Apart from the choices, which stay for the next message.
  const words = useFields({ text: '' });
  const draft = { ...choices, ...words.draft };
  useUnsaved(!!draft.text.trim());

  async function send() {
    if (await onSend(requestOf(draft))) words.clear(words.draft);
  }

  return (
    <Card>
      <H>Message</H>
      <Row>
        {presets.map(({ key, label, text }) => (
          <Chip
            key={key}
            small
            label={label}
            color={c.mustard}
            on={text === draft.text}
            onPress={() => words.change({ text })}
          />
        ))}
      </Row>
      <Field
        label="Words (200 letters at most)"
        placeholder="Dinner’s ready!"
        multiline
        maxLength={MAX_WORDS}
        {...words.field('text')}
      />
      <P bold>To</P>
      <Recipients people={people} chosen={draft.chosen} onChange={(chosen) => change({ chosen })} />
      <Row>
        {SWITCHES.filter(({ name }) => name !== 'screens' || draft.chosen.length > 0).map(
          ({ name, label, color }) => (
            <FlagChip
              key={name}
              label={label}
              color={c[color]}
              on={draft[name]}
              onPress={() => change({ [name]: !draft[name] })}
            />
          ),
        )}
      </Row>
      <LoneBtn kind="primary" label="📣 Send" disabled={!draft.text.trim()} onPress={send} />
      <P muted>
        Kitchen screens show it big and say it; kids’ phones and computers and the other grown-ups’ phones get
        it too. House speakers: only if set up (Smart home settings → Also announce on).
      </P>
    </Card>
  );
}

interface RecipientsProps {
  people: Person[];
  chosen: string[];
  onChange: (chosen: string[]) => void;
}

function Recipients({ people, chosen, onChange }: RecipientsProps) {
  const ticked = (name: string, on: boolean) => ({ label: on ? `✓ ${name}` : name, on });
  const toggle = (id: string) => onChange(toggled(chosen, id));
  return (
    <Row aria-label="To">
      <Chip {...ticked('Everyone', chosen.length === 0)} color={c.basil} onPress={() => onChange([])} />
      {people.map((person) => (
        <Chip
          key={person.id}
          {...ticked(person.name, chosen.includes(person.id))}
          color={personColor(person)}
          onPress={() => toggle(person.id)}
        />
      ))}
    </Row>
  );
}
