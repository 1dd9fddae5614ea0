import fc from 'fast-check';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ListsPage } from '@/features/household/lists/records';
import { pickOne, rnd, seeded, type Random } from '@/foundation/random';
import type { ApiError } from '@/foundation/server/errors';
import { sleep } from '@/foundation/sleep';
import { HOUR, MINUTE } from '../../../dev-server/core/clock';
import type { Route } from '../../../dev-server/core/route';
import { DAD, MOM, NORA } from '../../../dev-server/demo';
import { GROCERIES, listRoutes, listsPage } from '../../../dev-server/routes/household/lists';
import { createStandIn, type Somebody, type StandIn } from '../../../dev-server/standIn';
import { diskSignedInAs, openDevice, restart, signedInPhone } from '../../../test/device';
import { holds } from '../../../test/holds';

const WRITES = 'POST /v1/list';
const REFRESH = 'POST /v1/auth/refresh';

const TROUBLES = {
  'lose an answer': (server) => server.loseAnswer(WRITES),
  'lose a request': (server) => server.loseRequest(WRITES),
  'answer slowly': (server) => server.delay(WRITES, 4000),
  'hold up a request for minutes': (server) => server.delay(WRITES, 3 * MINUTE),
  'answer 429': (server) => server.fail(WRITES, { status: 429 }),
  'answer 500': (server) => server.fail(WRITES, { status: 500 }),
  'answer 503': (server) => server.fail(WRITES, { status: 503 }),
  'expire the token': (server) => server.expireTokens(),
  'fail a refresh': (server) => server.fail(REFRESH, { status: 500 }),
  'lose a refresh': (server) => server.loseAnswer(REFRESH),
  'go down': (server) => server.goDown(),
  'come up': (server) => server.comeUp(),
} satisfies Record<string, (server: StandIn) => unknown>;

const step = fc.oneof(
  {
    weight: 3,
    arbitrary: fc.record({ add: fc.constantFrom(GROCERIES, GROCERIES, GROCERIES, 'no-such-list') }),
  },
  { weight: 2, arbitrary: fc.record({ tick: fc.nat(2) }) },
  { weight: 2, arbitrary: fc.record({ remove: fc.nat(2) }) },
  {
    weight: 4,
    arbitrary: fc.record({
      trouble: fc.constantFrom(...(Object.keys(TROUBLES) as (keyof typeof TROUBLES)[])),
    }),
  },
  { weight: 2, arbitrary: fc.record({ wait: fc.constantFrom(400, 1100, 6000, 40_000) }) },
  { weight: 1, arbitrary: fc.constant({ restart: true }) },
);

/** A list item as the screen knows it, with the numbers of the writes about it whose calls returned. */
interface Thing {
  text: string;
  id: string;
  writes: number[];
  removedBy?: number;
}

/** Lets time pass until the work has ended. */
async function inTime<T>(work: Promise<T>): Promise<T> {
  const watch = { ended: false };
  void Promise.allSettled([work]).then(() => (watch.ended = true));
  for (let ms = 0; !watch.ended; ms = Math.min(500, ms + 10)) await vi.advanceTimersByTimeAsync(ms);
  return work;
}

/** A phone whose writes are numbered, and a server that notes the numbers of those it applies. */
async function numberedWrites() {
  const applied: number[] = [];
  const reported = new Set<unknown>();
  const noting = (route: Route): Route => ({
    ...route,
    handle(call, grant) {
      const answer = route.handle(call, grant);
      const { number } = call.body<{ number: number }>();
      if (number) applied.push(number);
      return answer;
    },
  });
  const { server, phone: first } = await signedInPhone(MOM, { routes: listRoutes.map(noting) });
  let phone = first;
  let count = 0;

  const watchNotices = ({ offline } = phone) =>
    offline.status.subscribe(({ notice }) => {
      if (!notice) return;
      reported.add(server.requestsTo(WRITES).at(-1)?.body?.number);
      offline.dismiss();
    });
  watchNotices();
  await phone.api('/v1/lists');

  return {
    server,
    applied,
    reported,
    phone: () => phone,
    /** Null when the call was refused on the spot. */
    async write(path: string, json: object) {
      const number = ++count;
      const answer = await inTime(phone.post<{ id: string }>(path, { ...json, number }).catch(() => null));
      return answer && { number, id: answer.id };
    },
    async restart() {
      phone = await inTime(restart(server, phone));
      watchNotices();
      return (await inTime(phone.api<ListsPage>('/v1/lists'))).items;
    },
  };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('every write is applied once and in order, or made needless by a later one, or reported as refused', async () => {
  const property = fc.asyncProperty(fc.array(step, { maxLength: 30, size: 'max' }), async (steps) => {
    const run = await numberedWrites();
    const things: Thing[] = [];
    /** Newest first. */
    let onScreen: Thing[] = [];

    for (const [i, next] of steps.entries()) {
      if ('trouble' in next) TROUBLES[next.trouble](run.server);
      else if ('wait' in next) await vi.advanceTimersByTimeAsync(next.wait);
      else if ('restart' in next) {
        const items = await run.restart();
        for (const thing of onScreen) thing.id = items.findLast(({ text }) => text === thing.text)?.id ?? '';
        onScreen = onScreen.filter(({ id }) => id);
      } else if ('add' in next) {
        const text = `Thing ${i}`;
        const added = await run.write(`/v1/lists/${next.add}/items`, { text });
        if (!added) continue;
        const thing = { text, id: added.id, writes: [added.number] };
        things.push(thing);
        onScreen.unshift(thing);
      } else {
        const thing = onScreen['tick' in next ? next.tick : next.remove];
        if (!thing) continue;
        const made = await ('tick' in next
          ? run.write(`/v1/list-items/${thing.id}/tick`, { done: true })
          : run.write('/v1/list-items/delete', { ids: [thing.id] }));
        if (made) thing.writes.push(made.number);
        if (made && 'remove' in next) thing.removedBy = made.number;
        onScreen = onScreen.filter(({ removedBy }) => !removedBy);
      }
    }

    run.server.comeUp();
    for (let hour = 0; hour < 3; hour++) await vi.advanceTimersByTimeAsync(HOUR);
    expect(run.phone().status()).toMatchObject({ offline: false, waiting: 0 });
    run.phone().stop();

    const owed = things.flatMap(({ writes, removedBy }) => {
      const [add = 0] = writes;
      const cancelled = removedBy && !run.applied.includes(add);
      if (cancelled || run.reported.has(add)) return [];
      // While a tick waits, another of the same thing takes its place.
      const ticks = writes.slice(1).filter((number) => number !== removedBy);
      const replaced = ticks.slice(0, -1).filter((number) => !run.applied.includes(number));
      return writes.filter((number) => !run.reported.has(number) && !replaced.includes(number));
    });
    expect(run.applied).toEqual(owed.sort((a, b) => a - b));

    const onServer = listsPage(run.server.demo).items.map(({ text }) => text);
    expect(things.filter(({ text, removedBy }) => removedBy && onServer.includes(text))).toEqual([]);
  });

  await holds(property, 200);
}, 120_000);

type Send = StandIn['fetch'];
type Fate = (send: () => ReturnType<Send>) => ReturnType<Send>;

const delivered: Fate = (send) => send();
const lost: Fate = () => Promise.reject(new TypeError('Network request failed'));
const doneInVain: Fate = (send) => send().then(() => new Response('{}', { status: 500 }));
const LINES: Fate[][] = [
  [delivered],
  [lost],
  [delivered, doneInVain],
  [delivered, lost, (send) => send().then(() => lost(send)), (send) => sleep(3000).then(send)],
];

/** Somebody who adds things to a list and ticks them, and tries again whatever is reported as failed. */
async function writerOn(server: StandIn, who: Somebody, random: Random) {
  let fates = [delivered];
  const fetch: Send = (url, init) => pickOne(fates, random)(() => server.fetch(url, init));
  let phone = await openDevice({ ...server, fetch }, await diskSignedInAs(server, who));
  /** What was added, and whether it is meant to be ticked. */
  const wishes = new Map<string, boolean>();

  const load = () => phone.api<ListsPage>('/v1/lists');
  const add = (text: string) => phone.post(`/v1/lists/${GROCERIES}/items`, { text });
  const insist = (write: () => Promise<unknown>): Promise<unknown> =>
    write().catch(async (error: ApiError) => {
      expect(error.status).toBe(500);
      await add('Etc.').catch(() => null);
      return insist(write);
    });
  /** What the phone shows if the signal goes at this moment. */
  const saved = async () => (await phone.offline.cacheGet<ListsPage>('/v1/lists'))?.items ?? [];

  const acts = [
    () => load().catch(() => null),
    () => sleep(rnd(20_000, random)),
    async () => (phone = await restart({ ...server, fetch }, phone)),
    async () => {
      const text = `${who.id} ${wishes.size}`;
      await insist(() => add(text));
      wishes.set(text, false);
    },
    async () => {
      const item = (await saved()).findLast(({ text }) => wishes.has(text));
      if (!item) return;
      await insist(() => phone.post(`/v1/list-items/${item.id}/tick`, { done: !item.done }));
      wishes.set(item.text, !item.done);
    },
  ];

  await load();
  return {
    wishes,
    async act() {
      fates = pickOne(LINES, random);
      await inTime(Promise.resolve(pickOne(acts, random)()));
      const seen = await saved();
      for (const [text, done] of wishes) expect(seen).toContainEqual(expect.objectContaining({ text, done }));
    },
    async comeHome() {
      fates = [delivered];
      await vi.advanceTimersByTimeAsync(HOUR);
      expect(phone.status()).toEqual({ offline: false, waiting: 0, notice: null });
      phone.stop();
    },
  };
}

test('on weak lines nobody in a family loses sight of what they wrote, and all of it arrives once', async () => {
  const property = fc.asyncProperty(fc.integer(), async (seed) => {
    const random = seeded(seed);
    const server = createStandIn();
    const writers = await Promise.all([MOM, DAD, NORA].map((who) => writerOn(server, who, random)));
    for (let i = 0; i < 40; i++) await pickOne(writers, random).act();
    for (const writer of writers) await writer.comeHome();

    const wishes = writers.flatMap((writer) => [...writer.wishes].map(([text, done]) => `${text}: ${done}`));
    const arrived = listsPage(server.demo).items.filter(({ text }) => /^\w+ \d+$/.test(text));
    expect(arrived.map(({ text, done }) => `${text}: ${done}`).sort()).toEqual(wishes.sort());
  });
  await holds(property, 15);
}, 120_000);
