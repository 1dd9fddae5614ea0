import { toggled } from '@/foundation/toggled';
import { ChipRow } from '@/foundation/ui/ChipRow';
import type { HaState } from '../entities/records';
import { friendlyName } from './choices';
import { PickChip } from './PickChip';

interface Props {
  entities: HaState[];
  keyOf: (entityId: string) => string;
  /** The keys of those that are picked. */
  picked: string[];
  max: number;
  onChange: (picked: string[]) => void;
}

/** Picks up to `max` of the entities. */
export function EntityChips({ entities, keyOf, picked, max, onChange }: Props) {
  return (
    <ChipRow>
      {entities.map((entity) => {
        const key = keyOf(entity.entity_id);
        return (
          <PickChip
            key={key}
            label={friendlyName(entity)}
            on={picked.includes(key)}
            onPress={() => onChange(toggled(picked, key, max))}
          />
        );
      })}
    </ChipRow>
  );
}
