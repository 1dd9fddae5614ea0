import { signal } from '@/foundation/signal';
import type { AppPush, PushTap } from '@/native/appPush.types';
import type { ScriptUpdates } from '@/native/scriptUpdates.types';

interface ScriptsState {
  /** When the running update was made; null for the built-in scripts. */
  running: number | null;
  /** When the update that the server offers was made. */
  offered: number | null;
  rollBack: boolean;
  channel: string | null;
  checks: number;
  reloads: number;
  failing: 'check' | 'fetch' | null;
}

interface PushState {
  /** "ask" and "refuse" are not granted yet, and say what the user will answer. */
  permission: 'granted' | 'ask' | 'refuse' | 'denied';
  /** Null in a build without the keys for push. */
  token: string | null;
  /** Whether the phone can reach its push service. */
  reachable: boolean;
  lastTap: PushTap | null;
  channels: string[];
  asks: number;
}

/** What the Android app has that a browser lacks. Plain data, so a test can set and read it. */
export interface AndroidState {
  build: number;
  /** Null while the system's own setting holds. */
  brightness: number | null;
  barHidden: boolean;
  /** The settings pages and apps that were opened. */
  opened: string[];
  /** The files that the system's installer was opened on. */
  installerOpened: string[];
  /** Whether the module that draws PDF pages is there. */
  drawsPdfs: boolean;
  /** The PDFs that were handed to another app. */
  pdfsHandedOver: string[];
  scripts: ScriptsState;
  push: PushState;
}

export function androidState(): AndroidState {
  return {
    build: 1,
    brightness: null,
    barHidden: false,
    opened: [],
    installerOpened: [],
    drawsPdfs: true,
    pdfsHandedOver: [],
    scripts: {
      running: null,
      offered: null,
      rollBack: false,
      channel: null,
      checks: 0,
      reloads: 0,
      failing: null,
    },
    push: { permission: 'ask', token: 'token-1', reachable: true, lastTap: null, channels: [], asks: 0 },
  };
}

export function simulatedScripts(state: ScriptsState): ScriptUpdates {
  const isNew = (step: ScriptsState['failing']) => {
    if (state.failing === step) throw new Error(`The ${step} failed.`);
    return state.offered !== null && state.offered !== state.running;
  };
  return {
    runningMadeAt: () => state.running,
    async check() {
      state.checks++;
      return { available: isNew('check'), rollBack: state.rollBack };
    },
    fetch: async () => ({ isNew: isNew('fetch'), madeAt: state.offered }),
    reload: async () => void (state.reloads += 1),
    channel: async () => state.channel,
    setChannel: async (channel) => void (state.channel = channel),
  };
}

export function simulatedPush(state: PushState) {
  const taps = signal<[PushTap]>();
  const tokens = signal<[string]>();
  const push: AppPush = {
    deviceName: () => 'Pretend phone',
    makeChannel: async ({ id }) => void state.channels.push(id),
    showInFront() {},
    permission: async () => ({
      granted: state.permission === 'granted',
      canAskAgain: state.permission !== 'denied',
    }),
    async askPermission() {
      state.asks++;
      state.permission = state.permission === 'ask' ? 'granted' : 'denied';
      return { granted: state.permission === 'granted' };
    },
    async token() {
      if (!state.token) throw new Error('No push in this build.');
      // Android reports a token at every question, not only a new one.
      tokens.emit(state.token);
      return state.token;
    },
    async dropToken() {
      if (!state.reachable) throw new Error('No way to the push service.');
      state.token &&= `${state.token}-next`;
    },
    lastTap: async () => state.lastTap,
    clearLastTap: async () => void (state.lastTap = null),
    onTap: taps.on,
    onToken: tokens.on,
  };
  return { ...push, tap: taps.emit, handOutToken: tokens.emit };
}
