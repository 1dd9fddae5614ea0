import { onTestFinished } from 'vitest';
import { createClock } from '@/foundation/clock/trustedClock';
import { memoryTable } from '@/foundation/offline/table';
import { createClient } from '@/foundation/server/client';
import { createSession } from '@/foundation/session/sessionStore';
import { signal } from '@/foundation/signal';
import type { WhenIdle } from '@/native/idle.types';
import type { KvStore } from '@/native/kvTable.types';
import type { Network } from '@/native/network.types';
import { otherTabs as noOtherTabs } from '@/native/otherTabs';
import type { OtherTabs } from '@/native/otherTabs.types';
import type { SecureStore } from '@/native/secureStore.types';
import type { OneTabAtATime } from '@/native/tabLock.types';
import { DAY_RULES, RULES } from '@/shell/root/offlineRules';
import { KITCHEN, MOM } from '../dev-server/demo';
import { createStandIn, type Somebody, type StandIn, type StandInOptions } from '../dev-server/standIn';
import { uploadOver } from './devices/node/fileUpload';
import { network as unplugged } from './devices/node/network';
import { memorySecureStore } from './devices/node/secureStore';
import { memoryTextFiles } from './devices/node/textFiles';

/** What a device keeps across a restart. */
interface Disk {
  secureStore: SecureStore;
  openTable(): Promise<KvStore>;
  /** Only for runs that share the disk, as a browser's tabs do. */
  oneTabAtATime?: OneTabAtATime;
  otherTabs?: OtherTabs;
  /** A test gives this to play a device that is too busy to save its copies at once. */
  whenIdle?: WhenIdle;
}

export type Device = ReturnType<typeof startDevice>;

export async function diskSignedInAs(server: StandIn, who: Somebody): Promise<Disk> {
  const table = memoryTable();
  const secureStore = memorySecureStore();
  await secureStore.set('orvo.refresh', server.tokensFor(who).refreshToken);
  return { secureStore, openTable: async () => table };
}

/** One run of the real client and session against a stand-in. It has not asked for its record yet. */
export function startDevice(server: StandIn, disk: Disk) {
  let running = true;
  let lastTouch = Date.now();
  const foreground = signal();
  const touch = signal();
  const never = new Promise<never>(() => {});
  // A process that was killed hears no more answers.
  const network: Network = {
    ...unplugged,
    fetch: (url, init) =>
      running ? server.fetch(url, init).finally(() => (running ? undefined : never)) : never,
  };
  const clock = createClock({ frame: null, files: memoryTextFiles(), onForeground: foreground.on });
  const client = createClient({
    oneTabAtATime: (_name, work) => work(),
    whenIdle: async () => {},
    ...disk,
    network,
    clock,
    now: clock.now,
    uploadFile: uploadOver(network),
    onForeground: foreground.on,
    appHeader: () => 'test/1',
  });
  const session = createSession(client, {
    now: clock.now,
    idleMs: () => Date.now() - lastTouch,
    onTouch: touch.on,
    onForeground: foreground.on,
    otherTabs: disk.otherTabs ?? noOtherTabs,
    recordArrived() {},
  });
  const toStop = [client.connect(RULES, DAY_RULES)];

  function stop() {
    running = false;
    for (const stopOne of toStop) stopOne();
  }
  onTestFinished(stop);

  return {
    ...client.calls,
    ...session.actions,
    ...client,
    session,
    disk,
    stop,
    flush: client.offline.flush,
    status: client.offline.status.getState,
    me: () => session.current.me,
    touch() {
      touch.emit();
      lastTouch = Date.now();
    },
    comeToFront: foreground.emit,

    /** What mounting the provider does. Settles when the first record, or none, is held. */
    open: () =>
      new Promise<void>((resolve) => {
        toStop.push(
          session.state.subscribe(() => resolve()),
          session.start(),
        );
      }),

    /** Starts a turn the way the pickers do. */
    async takeTurn({ id: personId, role, pin }: Somebody & { role: string; pin?: string }) {
      const isKid = role === 'kid';
      const path = isKid ? '/v1/auth/kid' : '/v1/auth/grownup-turn';
      const { accessToken } = await client.calls.post<{ accessToken: string }>(path, { personId, pin });
      await (isKid ? session.actions.kidTurn : session.actions.grownupTurn)(accessToken);
    },
  };
}

export async function openDevice(server: StandIn, disk: Disk): Promise<Device> {
  const device = startDevice(server, disk);
  await device.open();
  return device;
}

/** Kills the app and opens it again: only the disk is left. */
export function restart(server: StandIn, device: Device): Promise<Device> {
  device.stop();
  return openDevice(server, device.disk);
}

export async function signedInPhone(who: Somebody = MOM, options?: StandInOptions) {
  const server = createStandIn(options);
  return { server, phone: await openDevice(server, await diskSignedInAs(server, who)) };
}

export async function pairedScreen(options?: StandInOptions) {
  const { server, phone } = await signedInPhone(KITCHEN, options);
  return { server, screen: phone };
}
