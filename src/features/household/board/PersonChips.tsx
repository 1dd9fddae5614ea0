import { ChipRow } from '@/foundation/ui/ChipRow';
import { personColor } from '@/foundation/ui/personColor';
import { Chip } from '../kit/list/Chip';
import type { BoardPerson } from './records';

interface Props {
  label?: string;
  people: BoardPerson[];
  chosenId: string | undefined;
  onChoose: (id: string) => void;
}

export function PersonChips({ label, people, chosenId, onChoose }: Props) {
  return (
    <ChipRow label={label} oneLine={!label}>
      {people.map((person) => (
        <Chip
          key={person.id}
          label={person.name}
          color={personColor(person)}
          on={person.id === chosenId}
          onPress={() => onChoose(person.id)}
        />
      ))}
    </ChipRow>
  );
}
