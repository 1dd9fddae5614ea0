import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GamesPerson } from '@/kits/games/records';
import { createRace, type RacePorts } from './raceGame';
import { mealAt, medalOf, starNote } from './raceWords';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const ANN = { id: 'ann', name: 'Ann' } as GamesPerson;
const BEN = { id: 'ben', name: 'Ben' } as GamesPerson;

async function started(limit: number, ports: Partial<RacePorts> = {}) {
  const said: string[] = [];
  const finishPlay = vi.fn<RacePorts['finishPlay']>(async () => ({ star: true }));
  const race = createRace({
    openPlay: async ({ players }) => players.join(),
    finishPlay,
    say: (text) => said.push(text),
    later: (action, ms) => void setTimeout(action, ms),
    now: Date.now,
    ...ports,
  });
  await race.start({ racers: [ANN.id, BEN.id], meal: 'Lunch', limit, star: true });
  vi.advanceTimersByTime(3000);
  return { ...race, said, finishPlay, minutes: (count: number) => vi.advanceTimersByTime(count * 60_000) };
}

test('each warning comes once, and whoever is still eating at the limit loses', async () => {
  const race = await started(10);
  race.minutes(4);
  await Promise.all([race.confirm(BEN), race.confirm(BEN)]);
  race.minutes(7);
  await race.confirm(ANN);
  expect(race.said).toEqual([
    'Ready, set, eat! Small bites!',
    'Ben finished first!',
    'Five minutes left!',
    'One minute left!',
    'Time is up! Ben wins the lunch race!',
  ]);
  expect(race.finishPlay.mock.calls).toEqual([
    ['ben', { result: 'win', star: true }],
    ['ann', { result: 'lose' }],
  ]);
  expect(race.state.getState()).toMatchObject({
    phase: 'done',
    note: '+1 ⭐ token for Ben',
    finishers: [{ ms: 240_000 }],
  });
});

test('without a limit the race ends with the last plate, also when the server fails', async () => {
  const race = await started(0, { finishPlay: () => Promise.reject(new Error('Down.')) });
  race.minutes(60);
  await race.confirm(ANN);
  await race.confirm(BEN);
  race.minutes(1);
  expect(race.state.getState()).toMatchObject({ phase: 'done', error: 'Down.' });
  expect(race.said.slice(1)).toEqual(['Ann finished first!', 'Ann wins the lunch race! Great job everyone!']);
});

test('a last plate in the last second ends the race once', async () => {
  const race = await started(10);
  vi.advanceTimersByTime(599_500);
  await race.confirm(ANN);
  await race.confirm(BEN);
  race.minutes(1);
  expect(race.said.filter((line) => line.includes('wins'))).toEqual([
    'Ann wins the lunch race! Great job everyone!',
  ]);
});

test('the clock shows every second once, though timers run late', async () => {
  const race = await started(10, { later: (action, ms) => void setTimeout(action, ms + 300) });
  const seconds = new Set<number>();
  race.state.subscribe(({ elapsed }) => seconds.add(Math.floor(elapsed / 1000)));
  vi.advanceTimersByTime(7500);
  expect([...seconds]).toEqual([0, 1, 2, 3, 4, 5, 6]);
});

test('a play that can’t be opened keeps the race from starting', async () => {
  const race = await started(10, { openPlay: () => Promise.reject(new Error('Down.')) });
  expect(race.state.getState()).toMatchObject({ phase: 'setup', error: 'Down.' });
});

test('meals, medals and the note about the star', () => {
  expect([10, 11, 15, 17].map(mealAt)).toEqual(['Breakfast', 'Lunch', 'Snack', 'Dinner']);
  expect([0, 2, 3, 4].map(medalOf)).toEqual(['🥇', '🥉', '🏅', '🏅']);
  expect(starNote({ tooFast: true }, 'Ann', true)).toMatch(/under 3 minutes/);
  expect([starNote({}, 'Ann', true), starNote({}, 'Ann', false)]).toEqual([
    expect.stringMatching(/can give Ann/),
    '',
  ]);
});
