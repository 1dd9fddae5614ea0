import { useState } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { MeRecord, Person } from '@/foundation/session/records';
import { zoneOf } from '@/foundation/session/zone';
import { c, themed } from '@/foundation/ui/theme';
import { dotted } from '@/foundation/words';
import { ClockFaces } from '../clock/ClockFaces';
import { LeftColumn } from '../column/LeftColumn';
import type { Units } from '../kit/units';
import { GettingStarted } from '../start/GettingStarted';
import { tilesToday } from '../tiles/tileOrder';
import type { HomeWeather } from '../today/records';
import { useToday } from '../today/useToday';
import { wxCode } from '../weather/codes';
import { PinSheet } from '../who/PinSheet';
import { TurnControls } from '../who/TurnControls';
import { WhoPicker } from '../who/WhoPicker';
import { NarrowHome } from './NarrowHome';
import { WideHome } from './WideHome';

function weatherLine({ code, night, temp }: HomeWeather): string {
  const [emoji, words] = wxCode(code, night);
  return dotted(`${emoji} ${temp}°`, words);
}

export function HomeIn({ me, wide, vw, vh }: Units & { me: MeRecord; wide: boolean }) {
  const data = useToday(me);
  const [pinFor, setPinFor] = useState<Person | null>(null);
  const [showClock, setShowClock] = useState(false);
  const { today } = data;
  const tz = today?.tz || zoneOf(me);
  // Drawn earlier, they would change places under a finger.
  const tiles = today ? tilesToday(me, wide, today) : [];

  const turnRow = (
    <>
      {!wide && <TurnControls me={me} wide={false} />}
      <GettingStarted me={me} onStep={data.reload} />
    </>
  );
  const column = (
    <LeftColumn
      me={me}
      data={data}
      tz={tz}
      wide={wide}
      vw={vw}
      vh={vh}
      turnRow={turnRow}
      onClock={() => setShowClock(true)}
    />
  );

  return (
    <SafeAreaView style={s.page}>
      {wide ? (
        <WideHome me={me} column={column} tiles={tiles} vw={vw} vh={vh} />
      ) : (
        <NarrowHome me={me} column={column} tiles={tiles} />
      )}
      {me.role === 'device' && <WhoPicker onPinNeeded={setPinFor} />}
      {pinFor && <PinSheet person={pinFor} onClose={() => setPinFor(null)} />}
      {showClock && (
        <ClockFaces
          tz={tz}
          weather={today?.weather ? weatherLine(today.weather) : undefined}
          onClose={() => setShowClock(false)}
        />
      )}
    </SafeAreaView>
  );
}

const s = themed(() => ({ page: { flex: 1, backgroundColor: c.cream } }));
