import { Row } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { Pill } from '@/foundation/ui/Pill';
import { kidsFirst } from './choice';

interface Props {
  people: readonly { id: string; name: string; role?: string; color?: string | null }[];
  value: readonly string[];
  me?: string | null;
  onToggle: (id: string) => unknown;
}

export function PersonPills({ people, value, me, onToggle }: Props) {
  return (
    <Row>
      {kidsFirst(people).map((person) => (
        <Pill
          key={person.id}
          label={person.id === me ? `${person.name} (me)` : person.name}
          on={value.includes(person.id)}
          color={personColor(person)}
          fontSize={18}
          minHeight={52}
          style={{ paddingHorizontal: 18, borderWidth: 3, borderColor: personColor(person) }}
          onPress={() => onToggle(person.id)}
        />
      ))}
    </Row>
  );
}
