import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SPELL } from '../kit/pictureWords';
import { createSpelling } from './spellingGame';
import { makeTask } from './spellingRules';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function open(listening = true) {
  const task = { word: { e: '🥚', w: 'EGG' }, keys: [...'GEG'], tiles: true, listening, seconds: 30 };
  const [onEnd, speak] = [vi.fn(), vi.fn()];
  const game = createSpelling(task, {
    later: (action, ms) => void setTimeout(action, ms),
    say: speak,
    onEnd,
  });
  game.begin();
  const shown = () =>
    game.state
      .getState()
      .placed.map(({ ch }) => ch)
      .join('');
  return { ...game, onEnd, speak, shown, type: (...keys: number[]) => keys.forEach(game.press) };
}

test('the words of each level, each with a picture, and the time for them', () => {
  expect(
    SPELL.map((words) => words.filter(({ e }) => /^\p{Extended_Pictographic}$/u.test(e)).length),
  ).toEqual([20, 24, 26]);
  expect(['x', '1', '7'].map((mode) => makeTask(mode, {}).seconds)).toEqual([40, 55, 70]);
  expect(makeTask('0', { listen: 'no' }).seconds).toBe(30);
});

test('a tile is used once, a slot takes back all after it, and a wrong word clears itself', () => {
  const game = open();
  game.type(0, 0, 1);
  expect(game.shown()).toBe('GE');
  game.takeBack(0);
  game.type(0, 2, 1);
  game.hint();
  expect(game.state.getState()).toMatchObject({ wrong: true, hinted: false });
  vi.advanceTimersByTime(700);
  expect(game.shown()).toBe('');
});

test('the streak grows without hints, is kept by a hint, and is lost with the time', () => {
  const lines = ['late', 'alone', 'alone', 'hinted', 'alone', 'late', 'alone'].map((how) => {
    const game = open(false);
    if (how === 'hinted') game.hint();
    if (how !== 'late') game.type(1, 0, 2);
    vi.runAllTimers();
    expect(game.speak).not.toHaveBeenCalled();
    return game.onEnd.mock.calls;
  });
  const late = [[{ result: 'lose' }, '⏰ Time’s up! The word was EGG']];
  const great = [[{ result: 'win', level: 0 }, 'EGG! Great spelling! 🎉']];
  const hinted = [[{ result: 'win', level: 1 }, 'EGG! Good job! Try the next one without a hint 💪']];
  const third = [[{ result: 'win', level: 0 }, 'EGG! 🔥 3 in a row!']];
  expect(lines).toEqual([late, great, great, hinted, third, late, great]);
});

test('the answer stays up when the time ends just after a wrong word', () => {
  const game = open();
  vi.advanceTimersByTime(29_800);
  game.type(0, 1, 2);
  vi.runAllTimers();
  expect(game.shown()).toBe('EGG');
  expect(game.speak.mock.calls.flat()).toEqual(['Spell… egg.', 'Time is up. The word was egg.']);
});
