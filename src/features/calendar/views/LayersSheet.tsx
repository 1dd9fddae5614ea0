import { Btn } from '@/foundation/ui/Btn';
import { Chip } from '@/foundation/ui/Chip';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { personColor } from '@/foundation/ui/personColor';
import { P } from '@/foundation/ui/text';
import { Sheet } from '../kit/Sheet';
import type { CalendarLayer, CalendarPerson } from '../records';

interface Props {
  layers: CalendarLayer[];
  people: CalendarPerson[];
  hidden: ReadonlySet<string>;
  personId: string | null;
  onToggle: (layerId: string) => void;
  onPerson: (personId: string | null) => void;
  onClose: () => void;
}

export function LayersSheet({ layers, people, hidden, personId, onToggle, onPerson, onClose }: Props) {
  return (
    <Sheet open title="Show these calendars" onClose={onClose}>
      <P muted>Only on this screen. Other phones and screens keep their own choice.</P>
      <P muted>A hidden calendar gives no reminders here, and isn’t on the home screen either.</P>
      <ChipRow>
        {layers.map(({ id, name, color }) => (
          <Chip
            key={id}
            label={hidden.has(id) ? name : `✓ ${name}`}
            color={color}
            on={!hidden.has(id)}
            onPress={() => onToggle(id)}
          />
        ))}
      </ChipRow>
      {people.length > 0 && (
        <>
          <ChipRow label="Whose events?">
            <Chip label="Everyone" on={!personId} onPress={() => onPerson(null)} />
            {people.map((person) => (
              <Chip
                key={person.id}
                label={person.name}
                color={personColor(person)}
                on={person.id === personId}
                onPress={() => onPerson(person.id === personId ? null : person.id)}
              />
            ))}
          </ChipRow>
          <P muted>One person shows their events and the ones for everyone.</P>
        </>
      )}
      <Btn label="Done" kind="primary" onPress={onClose} />
    </Sheet>
  );
}
