import fc from 'fast-check';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ListsPage } from '@/features/household/lists/records';
import { HOUR_MS, MINUTE_MS } from '@/foundation/clock/units';
import { pickOne, rnd, seeded, type Random } from '@/foundation/random';
import { createLoader } from '@/foundation/ui/hooks/loader';
import { DAD, MOM, NORA } from '../../../dev-server/demo';
import { GROCERIES, listsPage } from '../../../dev-server/routes/household/lists';
import { createStandIn, type Somebody, type StandIn } from '../../../dev-server/standIn';
import { diskSignedInAs, openDevice } from '../../../test/device';
import { holds } from '../../../test/holds';

/**
 * A family never rests, so nothing may wait for a lull. Six minutes of a working line are enough, whatever is written
 * meanwhile: by then the server has what was written before them, and the screen shows what the server had before them.
 * The longest pause between two attempts takes five of them.
 */
const ENOUGH_MS = 6 * MINUTE_MS;

type Answer = ReturnType<StandIn['fetch']>;
type Fate = (send: () => Answer, signal: AbortSignal) => Answer;

const delivered: Fate = (send) => send();
const lost: Fate = () => Promise.reject(new TypeError('Network request failed'));
const unanswered: Fate = (_, signal) =>
  new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(signal.reason)));
const busy: Fate = async () => new Response('', { status: 503 });
const hotspot: Fate = async () => new Response('<html>Welcome! Please sign in.</html>');
const doneBut =
  (fate: Fate): Fate =>
  (send, signal) =>
    send().then(() => fate(send, signal));
const BAD_LINES = [
  [lost],
  [unanswered],
  [busy],
  [hotspot],
  [delivered, lost, unanswered, busy, hotspot, doneBut(lost), doneBut(unanswered)],
];

/** It works for up to a quarter of an hour, then fails for as long, and so on. */
function flakyLine(server: StandIn, random: Random) {
  let fates = [delivered];
  let changesAt = 0;
  /** Infinity while it fails. */
  let worksSince = Infinity;
  return {
    fetch: (url: string, init: RequestInit) =>
      pickOne(fates, random)(() => server.fetch(url, init), init.signal as AbortSignal),
    change() {
      if (Date.now() < changesAt) return;
      const mended = worksSince === Infinity;
      worksSince = mended ? Date.now() : Infinity;
      fates = mended ? [delivered] : pickOne(BAD_LINES, random);
      changesAt = Date.now() + rnd(15 * MINUTE_MS, random);
    },
    hadEnough: (since: number) => Date.now() - Math.max(since, worksSince) >= ENOUGH_MS,
  };
}

type State = 'open' | 'ticked' | 'gone';

function stateIn({ items }: ListsPage, text: string): State {
  const item = items.find((each) => each.text === text);
  if (!item) return 'gone';
  return item.done ? 'ticked' : 'open';
}

/** Somebody who keeps the lists open, adds things, ticks them and removes them. */
async function writerOn(server: StandIn, who: Somebody, random: Random) {
  const line = flakyLine(server, random);
  const phone = await openDevice(
    { ...server, fetch: line.fetch as StandIn['fetch'] },
    await diskSignedInAs(server, who),
  );
  const page = createLoader<ListsPage>();
  const reload = () => page.load(() => phone.api('/v1/lists'));
  const shown = () => page.state.getState().data ?? { lists: [], items: [] };
  const wishes = new Map<string, { state: State; at: number }>();
  await reload();
  phone.offline.onOutdated(() => void reload());
  const poll = setInterval(reload, MINUTE_MS);

  async function write() {
    // What was removed can show again for a while, if the answer to its adding was lost.
    const own = shown().items.filter(({ text }) => (wishes.get(text)?.state ?? 'gone') !== 'gone');
    const item = pickOne([undefined, ...own], random);
    const text = item?.text ?? `${who.id} ${wishes.size}`;
    function wish(state: State, path: string, json: object) {
      wishes.set(text, { state, at: Date.now() });
      return phone.post(path, json);
    }

    if (!item) await wish('open', `/v1/lists/${GROCERIES}/items`, { text });
    else if (item.done) await wish('gone', '/v1/list-items/delete', { ids: [item.id] });
    else await wish('ticked', `/v1/list-items/${item.id}/tick`, { done: true });
    await reload();
  }

  return {
    line,
    wishes,
    shown,
    write,
    stop() {
      clearInterval(poll);
      phone.stop();
    },
  };
}

beforeEach(() => void vi.useFakeTimers({ now: Date.UTC(2026, 5, 12, 15) }));
afterEach(() => void vi.useRealTimers());

test('people who never stop writing, on lines that come and go, see each other’s changes within minutes', async () => {
  const property = fc.asyncProperty(fc.noShrink(fc.integer()), async (seed) => {
    const random = seeded(seed);
    const server = createStandIn();
    const writers = await Promise.all([MOM, DAD, NORA].map((who) => writerOn(server, who, random)));
    const arrived = new Map<string, { state: State; at: number }>();

    const end = Date.now() + 2 * HOUR_MS;
    while (Date.now() < end) {
      for (const { line } of writers) line.change();
      void pickOne(writers, random).write();
      await vi.advanceTimersByTimeAsync(rnd(30_000, random));

      const saved = listsPage(server.demo);
      for (const writer of writers) {
        for (const [text, wish] of writer.wishes) {
          const state = stateIn(saved, text);
          if (writer.line.hadEnough(wish.at)) expect({ text, state }).toEqual({ text, state: wish.state });
          const before = arrived.get(text);
          const { at } = before?.state === state ? before : { at: Date.now() };
          arrived.set(text, { state, at });
          for (const reader of writers) {
            if (reader === writer || !reader.line.hadEnough(at)) continue;
            expect({ text, shown: stateIn(reader.shown(), text) }).toEqual({ text, shown: state });
          }
        }
      }
    }
    for (const writer of writers) writer.stop();
  });
  await holds(property, 4);
}, 120_000);
