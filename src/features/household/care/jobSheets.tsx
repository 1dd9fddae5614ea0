import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { Pill } from '@/foundation/ui/Pill';
import { withEmoji } from '@/foundation/words';
import { Sheet } from '../kit/Sheet';
import type { HouseJob, HousePage } from './records';

const MOVES = [
  [1, 'Tomorrow'],
  [3, 'In 3 days'],
  [7, 'Next week'],
] as const;

interface Props<Choice> {
  job: HouseJob;
  onPick: (choice: Choice) => unknown;
  onClose: () => void;
}

export function WhoSheet({ job, people, onPick, onClose }: Props<string | null> & Pick<HousePage, 'people'>) {
  return (
    <Sheet title={`${withEmoji(job)}: who did it?`} onClose={onClose}>
      <Row>
        {people.map((person) => (
          <Pill
            key={person.id}
            label={person.name}
            minHeight={52}
            fontSize={18}
            style={{ minWidth: 96, borderWidth: 0, backgroundColor: personColor(person) }}
            textStyle={{ color: '#fff' }}
            onPress={() => onPick(person.id)}
          />
        ))}
      </Row>
      <Btn label="Just done" onPress={() => onPick(null)} />
      <Btn label="Cancel" onPress={onClose} />
    </Sheet>
  );
}

export function MoveSheet({ job, onPick, onClose }: Props<number>) {
  return (
    <Sheet title={`Move “${job.title}”`} onClose={onClose}>
      {MOVES.map(([days, label]) => (
        <Btn key={days} label={label} kind="primary" onPress={() => onPick(days)} />
      ))}
      <Btn label="Cancel" onPress={onClose} />
    </Sheet>
  );
}
