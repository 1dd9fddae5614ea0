import { afterEach, expect, test, vi } from 'vitest';
import { dealMemory, NONE_TURNED, turnCard } from './pairs';
import { createSimon } from './simonGame';

afterEach(() => void vi.useRealTimers());

test('a deal holds each face twice', () => {
  const faces = dealMemory(24).map(({ face }) => face);
  expect(faces.map((face) => faces.filter((other) => other === face).length)).toEqual(Array(24).fill(2));
});

test.each([
  ['a pair stays up', [0, 2], { open: [], matched: [0, 2], tries: 1 }],
  ['a double tap is no try', [0, 0], { open: [0], matched: [], tries: 0 }],
  ['a mismatch locks the board', [0, 1, 2], { open: [0, 1], matched: [], tries: 1 }],
  ['a matched card takes no tap', [0, 2, 0], { open: [], matched: [0, 2], tries: 1 }],
])('%s', (_, taps, board) => {
  const cards = [...'abab'].map((face) => ({ face, pair: face }));
  expect(taps.reduce((now, place) => turnCard(now, cards, place) ?? now, NONE_TURNED)).toEqual(board);
});

test('Simon shows, waits, grows by one, and ends once at the first wrong pad', () => {
  vi.useFakeTimers();
  const pads = [2, 0];
  const onEnd = vi.fn();
  const { shown, begin, press } = createSimon({ later: setTimeout, nextPad: () => pads.shift() ?? 0, onEnd });
  const after = (ms: number) => {
    vi.advanceTimersByTime(ms);
    return shown.getState();
  };

  begin();
  expect(after(1299)).toEqual({ status: 'Watch… (1)', lit: null });
  press(1);
  expect(after(1).lit).toBe(2);
  expect(after(495).lit).toBeNull();
  expect(after(80).status).toBe('Your turn!');
  press(2);
  press(2);
  expect(after(600 + 1799).status).toBe('Watch… (2)');
  after(1);
  press(2);
  after(200);
  press(3);
  press(0);
  expect(after(100).lit).toBe(3);
  vi.runAllTimers();
  expect(onEnd.mock.calls).toEqual([[1, 1]]);
});
