import { expect, onTestFinished, test, vi } from 'vitest';
import { broadcastShowing, dismissBroadcast, showBroadcast } from './broadcasts';
import { createBroadcastQueue } from './queue';

function setUp() {
  let time = 0;
  const queue = createBroadcastQueue(() => time);
  return {
    ...queue,
    offer(id: number, text = `Message ${id}`, at = time) {
      time = at;
      queue.showBroadcast({ id, text, speak: true, urgent: false, from: null });
    },
    ids: () => queue.waiting.getState().map(({ id }) => id),
  };
}

test('an id is shown once, even after it was closed, until two hundred others have come', () => {
  const { offer, ids, dismissBroadcast } = setUp();
  offer(1);
  dismissBroadcast(1);
  offer(1, 'Other words');
  expect(ids()).toEqual([]);

  for (let id = 2; id <= 201; id++) offer(id);
  offer(1);
  expect(ids()).toEqual([198, 199, 200, 201, 1]);
});

test('the same words are dropped until ten seconds after they last came', () => {
  const { offer, ids } = setUp();
  offer(1, 'Dinner', 0);
  offer(2, 'Dinner', 9999);
  offer(3, 'Dinner', 19_998);
  offer(4, 'Dinner', 29_998);
  expect(ids()).toEqual([1, 4]);
});

test('the next household starts afresh', () => {
  const { offer, ids, clear } = setUp();
  offer(1);
  offer(2);
  clear();
  offer(1);
  expect(ids()).toEqual([1]);
});

test('a second call to dinner is seen, also when the clock was put back in between', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const call = (id: number) => showBroadcast({ id, text: 'Dinner', speak: true, urgent: false, from: null });
  call(1);
  dismissBroadcast(1);
  vi.setSystemTime(Date.now() - 3_600_000);
  vi.advanceTimersByTime(60_000);
  call(2);
  expect(broadcastShowing()).toBe(true);
});
