import type { Person } from '@/foundation/session/records';
import { Row } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { Pill } from '@/foundation/ui/Pill';
import { themed } from '@/foundation/ui/theme';

/** The first step of a PIN prompt: whose PIN it will be. */
export function WhoChips({
  people,
  sign,
  disabled,
  onChoose,
}: {
  people: Person[];
  /** Goes before each name. */
  sign?: string;
  disabled?: boolean;
  onChoose: (person: Person) => void;
}) {
  return (
    <Row>
      {people.map((person) => (
        <Pill
          key={person.id}
          label={sign ? `${sign} ${person.name}` : person.name}
          fontSize={20}
          disabled={disabled}
          onPress={() => onChoose(person)}
          style={[s.chip, { backgroundColor: personColor(person) }]}
          textStyle={s.name}
        />
      ))}
    </Row>
  );
}

const s = themed(() => ({
  chip: { flexGrow: 1, minWidth: 120, minHeight: 60, borderWidth: 0 },
  name: { color: '#fff' },
}));
