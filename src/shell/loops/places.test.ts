import { expect, test } from 'vitest';
import { IDLE_HOME, idleGoHome, offersBackToCooking } from './places';

const left = { shared: true, path: '/lists', busy: false };

test.each([
  [true, ['/lists', '/photos', '/beat/history', '/home-care', '/pairs', '/invite_x']],
  [false, ['/', '/home', '/beat', '/routines', '/photos/slideshow/1', '/pair', '/sign-in/x', '/invite-x']],
])('going home is %s from %j', (goes, paths) => {
  expect(paths.filter((path) => idleGoHome({ ...left, path }, IDLE_HOME, 0) !== goes)).toEqual([]);
});

test.each([
  ['too soon', left, IDLE_HOME - 1, 0],
  ['with a timer running', left, IDLE_HOME, 1],
  ['while busy', { ...left, busy: true }, IDLE_HOME, 0],
  ['on a phone', { ...left, shared: false }, IDLE_HOME, 0],
])('a screen does not go home %s', (_, state, idle, timers) => {
  expect(idleGoHome(state, idle, timers)).toBe(false);
});

test('the way back to cooking is offered only away from home and from the dish', () => {
  const paths = ['/home', '/pair', '/dinner/cooking/all', '/dinner', '/home-care'];
  expect(paths.filter(offersBackToCooking)).toEqual(['/dinner', '/home-care']);
});
