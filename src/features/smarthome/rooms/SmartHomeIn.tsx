import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MeRecord } from '@/foundation/session/records';
import { Chip } from '@/foundation/ui/Chip';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { useMeasuredWidth } from '@/foundation/ui/hooks/useSize';
import { Err, P } from '@/foundation/ui/text';
import { CANT_REACH } from '../client/errors';
import { buildRooms } from '../entities/rooms';
import { HouseScreen } from '../kit/HouseScreen';
import { useGrownupGate } from '../kit/useGrownupGate';
import { CONNECTING, DEVICE_KEY_REFUSED } from '../kit/words';
import { useDeviceHa } from '../link/link';
import { useLive, useWatch, type LiveConnection } from '../link/useLive';
import { needsGrownup } from '../policy/rules';
import { useRights } from '../policy/useRights';
import { Room } from './Room';
import { useControls } from './useControls';

export function SmartHomeIn({ me }: { me: MeRecord }) {
  const cfg = useDeviceHa(me.household.id);
  const { canUse, error } = useRights(me);
  const gate = useGrownupGate(me);
  const connection = useLive(cfg, null);
  const { onUse, question } = useControls({ live: connection.live, role: me.role, gate, canUse });
  const [chosen, choose] = useState<string | null>(null);
  const { width, onLayout } = useMeasuredWidth();

  const hide = cfg?.hide;
  const rooms = useMemo(() => {
    const { live } = connection;
    return live ? buildRooms(live.states, live.registry, new Set(hide)) : [];
  }, [connection, hide]);
  const onShow = rooms.filter((room) => chosen === null || room.id === chosen);
  useWatch(
    connection.live,
    onShow.flatMap((room) => room.items.map((item) => item.id)),
  );

  return (
    <HouseScreen me={me} title="Smart home" cfg={cfg} connection={connection} gate={gate} wide>
      <Trouble {...connection} />
      <Err msg={error} />
      {/* Also while a room is chosen: it may have vanished, and "All rooms" is the only way back. */}
      {(rooms.length > 1 || chosen !== null) && (
        <ChipRow>
          <Chip small label="All rooms" on={chosen === null} onPress={() => choose(null)} />
          {rooms.map(({ id, name }) => (
            <Chip small key={id} label={name} on={chosen === id} onPress={() => choose(id)} />
          ))}
        </ChipRow>
      )}
      {!rooms.length && <NoRooms {...connection} />}
      <View style={s.rooms} onLayout={onLayout}>
        {width > 0 &&
          onShow.map((room) => (
            <Room
              key={room.id}
              room={room}
              width={width}
              usableDirectly={(item) => canUse(item) && !needsGrownup(item)}
              onUse={onUse}
            />
          ))}
      </View>
      {question}
    </HouseScreen>
  );
}

function Trouble({ status, msg }: LiveConnection) {
  if (status === 'auth') return <Err msg={DEVICE_KEY_REFUSED} />;
  return status === 'down' || (status === 'connecting' && msg) ? <P muted>{msg ?? CANT_REACH}</P> : null;
}

function NoRooms({ live, status }: LiveConnection) {
  const connected = live && (status === 'live' || status === 'polling');
  return (
    <P muted>
      {connected ? 'Nothing to show. A grown-up picks rooms and devices in ⚙ settings.' : CONNECTING}
    </P>
  );
}

const s = StyleSheet.create({ rooms: { gap: 16 } });
