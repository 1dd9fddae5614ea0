import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import { ampm, familyNow } from '@/foundation/clock/familyNow';
import type { MeRecord } from '@/foundation/session/records';
import { useBack } from '@/foundation/ui/hooks/useBack';
import type { Layer } from '@/foundation/ui/overlay/layers';
import { Overlay, useTopModal } from '@/foundation/ui/overlay/Overlay';
import { Tap } from '@/foundation/ui/Tap';
import { useLockBeneath } from './restState';
import { readableInk, sunriseColor } from './sunrise';
import { wake } from './useRestClock';

interface CoverProps {
  me: MeRecord;
  layer: Layer;
  children: ReactNode;
}

/** Covers a resting screen, and locks it as it comes. */
export function LockingCover({ me, layer, children }: CoverProps) {
  useLockBeneath(me);
  // Back must move nothing beneath. What has just come up lies above, and hears it first.
  useBack(wake, useTopModal()?.layer === layer);
  return (
    <Overlay layer={layer} modal>
      {children}
    </Overlay>
  );
}

/** The black, or the sunrise, over a resting screen. A tap lifts it. */
export function RestCover({ glow, children, ...cover }: CoverProps & { glow: number }) {
  return (
    <LockingCover {...cover}>
      <Tap
        label="Wake the screen"
        onPress={wake}
        pressedOpacity={1}
        style={[s.cover, { backgroundColor: sunriseColor(glow) }]}
      >
        {children}
      </Tap>
    </LockingCover>
  );
}

/** "10:45", as large as the window allows. */
export function DimTime({ at, zone, glow }: { at: number; zone: string; glow: number }) {
  const { width, height } = useWindowDimensions();
  const fontSize = Math.round(Math.min(width / 3.4, height / 3));
  return (
    <Text style={[s.time, { fontSize, color: readableInk(glow).time }]}>
      {ampm(familyNow(zone, at).hm).replace(/ [ap]m$/, '')}
    </Text>
  );
}

const s = StyleSheet.create({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  time: { fontWeight: '300', fontVariant: ['tabular-nums'] },
});
