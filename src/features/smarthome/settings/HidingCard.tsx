import { View } from 'react-native';
import type { MeRecord } from '@/foundation/session/records';
import { Chip } from '@/foundation/ui/Chip';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import type { HaRoom } from '../entities/records';
import { roomEntry } from '../entities/rooms';
import { placeOf } from '../kit/words';
import type { HiddenHere } from './saves';

interface Props {
  me: MeRecord;
  rooms: HaRoom[];
  here: HiddenHere;
}

export function HidingCard({ me, rooms, here: { hidden, toggle } }: Props) {
  return (
    <Card>
      <H>Shows on this {placeOf(me)}</H>
      <P muted>Tap to hide a room or a device here. Other phones and screens choose their own.</P>
      {rooms.map((room) => {
        const entry = roomEntry(room.id);
        const shown = !hidden.includes(entry);
        return (
          <View key={room.id} style={s.room}>
            <ChipRow>
              <Chip label={`${shown ? '✓' : '✕'} ${room.name}`} on={shown} onPress={() => toggle(entry)} />
            </ChipRow>
            {shown && (
              <ChipRow spoken={room.name}>
                {room.items.map(({ id, name }) => (
                  <Chip
                    small
                    key={id}
                    color={c.slate}
                    label={name}
                    on={!hidden.includes(id)}
                    onPress={() => toggle(id)}
                  />
                ))}
              </ChipRow>
            )}
          </View>
        );
      })}
      {!rooms.length && <P muted>Home Assistant has nothing Smart home shows.</P>}
    </Card>
  );
}

const s = themed(() => ({ room: { gap: 8, paddingTop: 10, borderTopWidth: 1, borderTopColor: c.line } }));
