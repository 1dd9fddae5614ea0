import type { FrameCalls, OldFramePhotos, OtherApp } from '@/native/orvoDevice.types';

/** What a pretend frame is like and what was done to it. Plain data, so a journey can set and read it. */
export interface FrameState {
  owner: boolean;
  boots: number;
  /** How long the frame had been on when the app started. */
  uptimeMs: number;
  zone: string;
  adb: boolean;
  volume: number | null;
  /** Nothing changes the volume, as on devices that leave that to the television. */
  volumeFixed: boolean;
  apps: OtherApp[];
  photos: OldFramePhotos;
  timesSet: number[];
  installed: string[];
  /** Calls that throw. */
  failing: (keyof FrameCalls)[];
}

const NOT_OWNER = 'not device owner';

export function frameState(differences: Partial<FrameState> = {}): FrameState {
  return {
    owner: true,
    boots: 1,
    uptimeMs: 20_000,
    zone: 'UTC',
    adb: false,
    volume: 0.3,
    volumeFixed: false,
    apps: [],
    photos: { status: 'ok', files: [] },
    timesSet: [],
    installed: [],
    failing: [],
    ...differences,
  };
}

/** The module of a frame that has just started the app. It reads and changes `state` in place. */
export function simulatedFrame(state: FrameState): FrameCalls {
  const started = performance.now();
  const asOwner = (change: () => void) => {
    if (!state.owner) return NOT_OWNER;
    change();
    return 'ok';
  };
  const answer = <T>(call: keyof FrameCalls, work: () => T): T => {
    if (state.failing.includes(call)) throw new Error(`${call} failed`);
    return work();
  };

  return {
    elapsedRealtime: () => answer('elapsedRealtime', () => state.uptimeMs + performance.now() - started),
    bootCount: () => answer('bootCount', () => state.boots),
    isDeviceOwner: () => answer('isDeviceOwner', () => state.owner),
    setTime: async (at) => answer('setTime', () => asOwner(() => state.timesSet.push(at))),
    timeZone: () => answer('timeZone', () => state.zone),
    setTimeZone: async (zone) => answer('setTimeZone', () => asOwner(() => (state.zone = zone))),
    adbEnabled: () => answer('adbEnabled', () => state.adb),
    setAdb: async (on) =>
      answer('setAdb', () => {
        if (!state.owner) throw new Error(NOT_OWNER);
        state.adb = on;
      }),
    release: async () => answer('release', () => void (state.owner = false)),
    otherApps: async () => answer('otherApps', () => state.apps),
    installApk: async (file) => answer('installApk', () => asOwner(() => state.installed.push(file))),
    oldFramePhotos: async () => answer('oldFramePhotos', () => state.photos),
    volume: () => answer('volume', () => state.volume),
    setVolume: (_stream, level) =>
      answer('setVolume', () => {
        if (!state.volumeFixed) state.volume = level;
        return !state.volumeFixed;
      }),
  };
}
