import { Text } from 'react-native';
import { useBack } from '@/foundation/ui/hooks/useBack';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { Shield } from '@/foundation/ui/overlay/Shield';
import { Tap } from '@/foundation/ui/Tap';
import { themed, useTheme } from '@/foundation/ui/theme';
import { CaptionBar } from '../cameras/CaptionBar';
import { NoPicture } from '../cameras/NoPicture';
import type { HaAccess } from '../client/rest';
import type { DoorbellHit, RingKind } from './doorbellWatch';
import { DoorCam } from './DoorCam';

const TITLES: Record<RingKind, string> = {
  doorbell: '🔔 Someone’s at the door',
  person: '🚶 Someone’s at the door',
  motion: '👀 Movement at the door',
};

export function DoorView({ cfg, ring, onClose }: { cfg: HaAccess; ring: DoorbellHit; onClose: () => void }) {
  useTheme();
  useBack(onClose);
  const title = TITLES[ring.kind];
  return (
    <Overlay layer="doorbell" modal name={title}>
      <Tap label={`${title}. Tap to close.`} onPress={onClose} pressedOpacity={1} style={s.door}>
        {ring.camera ? (
          <DoorCam key={ring.camera} cfg={cfg} camera={ring.camera} fallback={ring.fallback} />
        ) : (
          <NoPicture text="📷 No camera picked for the door" />
        )}
        <CaptionBar style={s.bar}>
          <Text style={s.title}>{title}</Text>
          <Text style={s.hint}>Tap to close</Text>
        </CaptionBar>
      </Tap>
      <Shield layer="doorbell" />
    </Overlay>
  );
}

const s = themed(() => ({
  door: { flex: 1, backgroundColor: '#000' },
  bar: { gap: 4, pointerEvents: 'none' },
  title: { fontSize: 34, fontWeight: '900', color: '#fff', textAlign: 'center' },
  hint: { fontSize: 17, fontWeight: '700', color: '#E6E0DA' },
}));
