import { personColor } from '@/foundation/ui/personColor';
import { Place } from '@/foundation/ui/Places';
import { Tile } from '@/foundation/ui/Tile';
import type { BankKid } from './records';

/** Three of them fill a kitchen screen. */
export const PERSON_WIDTH = 300;

interface Props {
  person: Pick<BankKid, 'id' | 'name' | 'color'>;
  label?: string;
  sub?: string;
  onPress: () => void;
}

export function PersonTile({ person, label = person.name, ...rest }: Props) {
  return (
    <Place least={PERSON_WIDTH}>
      <Tile label={label} color={personColor(person)} {...rest} />
    </Place>
  );
}
