import { createStore } from 'zustand/vanilla';
import { clamp } from '@/foundation/clamp';
import { MINUTE_MS } from '@/foundation/clock/units';
import { askFrame, ownsDevice } from '@/foundation/frameDevice';
import type { OrvoDeviceModule } from '@/native/orvoDevice.types';
import type { SecureStore } from '@/native/secureStore.types';

/** The length of a window when none is asked for, and the longest. */
export const OPEN_MINUTES = 30;

const END_KEY = 'orvo.adbUntil';
const CHECK_MS = 60_000;
/** The phone that has just set the frame up is still connected when the app first starts. */
const GRACE_AT_START_MS = 20_000;

export interface SetupStatus {
  /** The app is the device owner. */
  owner: boolean;
  /** Network debugging is on; null when that can't be read. */
  adb: boolean | null;
  /** When the open window ends. */
  until: number | null;
}

/** The data of a "setup" device command. */
export interface SetupCommand {
  action?: unknown;
  minutes?: unknown;
}

interface SetupPorts {
  frame: OrvoDeviceModule | null;
  secureStore: SecureStore;
  now(): number;
  onForeground(listener: () => void): () => void;
  report(status: SetupStatus): void;
}

/** Keeps a frame's network debugging shut, except during a window that a grown-up opens. */
export function createSetupWindow({ frame, secureStore, now, onForeground, report }: SetupPorts) {
  const status = createStore<SetupStatus>(() => ({ owner: false, adb: null, until: null }));
  let closeTimer: ReturnType<typeof setTimeout> | undefined;
  let reporting = false;

  const isOwner = () => ownsDevice(frame);
  const isAhead = (end: number | null): end is number => end !== null && end > now();

  async function storedEnd(): Promise<number | null> {
    const end = Number(await secureStore.get(END_KEY).catch(() => null));
    return Number.isFinite(end) && end > 0 ? end : null;
  }

  async function dropEnd(): Promise<void> {
    clearTimeout(closeTimer);
    // If this fails, the stored end time expires by itself.
    await secureStore.remove(END_KEY).catch(() => undefined);
  }

  function armClose(end: number): void {
    clearTimeout(closeTimer);
    closeTimer = setTimeout(closeRemoteSetup, Math.max(0, end - now()));
  }

  function refresh(end: number | null): SetupStatus {
    const owner = isOwner();
    status.setState({ owner, adb: askFrame(() => frame?.adbEnabled?.()) ?? null, until: owner ? end : null });
    return status.getState();
  }

  function reportStatus(current = status.getState()): SetupStatus {
    if (reporting && frame) report(current);
    return current;
  }

  async function openRemoteSetup(minutes: unknown = OPEN_MINUTES): Promise<SetupStatus> {
    if (!frame?.setAdb || !isOwner())
      throw new Error('Hobri isn’t in charge of this frame, so it can’t open remote setup.');
    const asked = typeof minutes === 'number' && !Number.isNaN(minutes) ? minutes : OPEN_MINUTES;
    const end = now() + clamp(asked, 1, OPEN_MINUTES) * MINUTE_MS;
    // Store the end first, or a check could find debugging on without one and switch it off.
    await secureStore.set(END_KEY, String(end));
    await frame.setAdb(true);
    armClose(end);
    return reportStatus(refresh(end));
  }

  async function closeRemoteSetup(): Promise<SetupStatus> {
    await dropEnd();
    try {
      if (isOwner()) await frame?.setAdb?.(false);
    } catch {
      // The next check finds debugging still on, and tries again.
    }
    return reportStatus(refresh(null));
  }

  async function releaseOwner(): Promise<SetupStatus> {
    if (!frame?.release || !isOwner()) throw new Error('Hobri isn’t in charge of this frame.');
    await dropEnd();
    await frame.release();
    return reportStatus(refresh(null));
  }

  async function runSetupCommand({ action, minutes }: SetupCommand): Promise<void> {
    if (action === 'open') await openRemoteSetup(minutes);
    else if (action === 'close') await closeRemoteSetup();
    else if (action === 'release') await releaseOwner();
  }

  /** Resumes a window that is still running. Otherwise returns whether remote setup needs closing. */
  async function isStale(): Promise<boolean> {
    const end = isOwner() ? await storedEnd() : null;
    if (isAhead(end)) {
      armClose(end);
      refresh(end);
      return false;
    }
    const { owner, adb } = refresh(null);
    return owner && (adb === true || end !== null);
  }

  async function closeUnlessReopened(): Promise<void> {
    if (!isAhead(await storedEnd())) await closeRemoteSetup();
  }

  /** Checks remote setup now, every minute and at each return to the front, until stopped. */
  function watch(): () => void {
    let grace: ReturnType<typeof setTimeout> | undefined;
    const check = async () => (await isStale()) && closeUnlessReopened();
    if (!frame) return () => {};

    void isStale().then((stale) => {
      if (stale) grace = setTimeout(closeUnlessReopened, GRACE_AT_START_MS);
    });
    const period = setInterval(check, CHECK_MS);
    const stopListening = onForeground(check);
    return () => {
      clearTimeout(grace);
      clearInterval(period);
      stopListening();
    };
  }

  /** Only a kitchen screen tells the server. */
  async function setReporting(on: boolean): Promise<void> {
    reporting = on;
    if (on && frame) reportStatus(refresh(await storedEnd()));
  }

  return {
    status,
    isOwner,
    openRemoteSetup,
    closeRemoteSetup,
    releaseOwner,
    runSetupCommand,
    watch,
    setReporting,
    reportStatus,
  };
}
