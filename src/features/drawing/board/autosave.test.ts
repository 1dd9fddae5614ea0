import { afterEach, expect, test, vi } from 'vitest';
import { createAutosave } from './autosave';

afterEach(() => vi.useRealTimers());

test('quick changes are sent once, after the pause or on a flush', () => {
  vi.useFakeTimers();
  const sent: number[] = [];
  const autosave = createAutosave(({ w }) => sent.push(w));
  const change = (w: number) => autosave.changed({ kind: 'board', w, h: 300, items: [] });

  for (const w of [301, 302, 303]) {
    change(w);
    vi.advanceTimersByTime(1199);
  }
  expect(sent).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(sent).toEqual([303]);

  change(304);
  autosave.flush();
  autosave.flush();
  vi.runAllTimers();
  expect(sent).toEqual([303, 304]);
});
