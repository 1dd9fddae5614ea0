import { expect, test } from 'vitest';
import type { BeatState } from '@/features/timers/beat/records';
import { awaitsTokens, markNewStages, raceWantsScreen } from './races';

test.each<[BeatState, string, string]>([
  ['running', '', 'opens'],
  ['running', 'opened', 'nothing'],
  ['done', 'opened', 'nothing'],
  ['done', 'opened closed', 'chip'],
  ['starred', 'opened', 'nothing'],
  ['starred', 'opened closed', 'opens'],
  ['starred', 'opened closed results', 'nothing'],
  ['stopped', 'closed', 'nothing'],
])('a %s race seen as "%s": %s', (state, history, effect) => {
  const ids = (set: string) => new Set(history.includes(set) ? ['race'] : ['another']);
  const seen = { opened: ids('opened'), closed: ids('closed'), results: ids('results') };
  const race = { id: 'race', state };
  expect([raceWantsScreen(race, seen), awaitsTokens(race, seen)]).toEqual([
    effect === 'opens',
    effect === 'chip',
  ]);
});

test('each stage of a shown routine opens the board once', () => {
  const marks = new Set<string>();
  const stages = ['planned', 'down', 'down', 'up', 'check', 'up'] as const;
  expect(markNewStages([{ id: 'evening', state: 'down', show: false }], marks)).toBe(false);
  expect(stages.filter((state) => markNewStages([{ id: 'evening', state, show: true }], marks))).toEqual([
    'down',
    'up',
  ]);
});
