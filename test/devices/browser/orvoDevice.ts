import type { OrvoDeviceModule } from '@/native/orvoDevice.types';
import { simulatedFrame, type FrameState } from './simulatedFrame';

declare global {
  /** Set by a journey before the app loads, to make the page a frame. */
  var pretendFrame: FrameState | undefined;
}

export const OrvoDevice: OrvoDeviceModule | null = globalThis.pretendFrame
  ? simulatedFrame(globalThis.pretendFrame)
  : null;
