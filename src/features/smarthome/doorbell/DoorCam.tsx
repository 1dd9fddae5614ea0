import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { CamImage, WAITING } from '../cameras/CamImage';
import type { HaAccess } from '../client/rest';

const FALLBACK_AFTER_MS = 2000;

interface Props {
  cfg: HaAccess;
  camera: string;
  fallback: string | null;
}

/** The door's camera, or the fallback when its first picture fails or is slow: battery doorbells wake up late. */
export function DoorCam({ cfg, camera, fallback }: Props) {
  /** Whether the door camera's first picture came in time. Only the first outcome counts. */
  const [firstCame, setFirstCame] = useState<boolean>();
  const settle = (came: boolean) => setFirstCame((old) => old ?? came);

  useTimeout(() => settle(false), FALLBACK_AFTER_MS);

  return (
    <CamImage
      cfg={cfg}
      id={firstCame === false && fallback ? fallback : camera}
      width={1280}
      everyMs={1500}
      retryMs={3000}
      fit="contain"
      failedText={WAITING}
      onOutcome={settle}
      style={StyleSheet.absoluteFill}
    />
  );
}
