import { toggled } from '@/foundation/toggled';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import type { HaRoom } from '../entities/records';
import { NO_ROOM } from '../entities/rooms';
import { kidAllowable, needsGrownup } from '../policy/rules';
import { PickChip } from './PickChip';
import type { Family } from './saves';

export function KidsCard({
  rooms,
  family: { choices, keyOf, keepFam },
}: {
  rooms: HaRoom[];
  family: Family;
}) {
  const guarded = rooms
    .flatMap((room) => room.items)
    .filter((item) => item.kind !== 'sensor' && needsGrownup(item));
  return (
    <Card>
      <H>Kids may use</H>
      <P muted>
        Kids (on their phones, or on the kitchen screen) use only these. Everything else asks a grown-up.
      </P>
      <ChipRow>
        {rooms.flatMap((room) =>
          room.items
            .filter(kidAllowable)
            .map(({ id, name }) => (
              <PickChip
                key={id}
                label={room.id === NO_ROOM ? name : `${name} (${room.name})`}
                on={choices.kidControls.includes(keyOf(id))}
                onPress={() => keepFam({ kidControls: toggled(choices.kidControls, keyOf(id)) })}
              />
            )),
        )}
      </ChipRow>
      {guarded.length > 0 && (
        <P muted>🔑 Always a grown-up: {guarded.map((item) => item.name).join(', ')}.</P>
      )}
    </Card>
  );
}
