import { expect, test, vi } from 'vitest';
import { mountHook } from '../../../../../test/hook';
import { useNewBadges } from './useNewBadges';

const JOB = { id: 'job', emoji: '💼', title: 'First job' };
const NEWS = 'New badge! First job.';

test('a new badge is said by itself, and after whatever else is said before it has been heard', async () => {
  const voice = { reading: -1, say: vi.fn(), readAll: vi.fn(), stop: vi.fn() };
  const town = await mountHook(() => useNewBadges(voice, [JOB]));
  expect(voice.readAll).not.toHaveBeenCalled();
  await town.step(({ earned }) => earned(['job', 'unknown']));
  expect(voice.readAll).toHaveBeenLastCalledWith([NEWS], expect.any(Function));

  town.now().voice.say('You have 3 coins.');
  expect(voice.readAll).toHaveBeenLastCalledWith(['You have 3 coins.', NEWS], expect.any(Function));
  voice.readAll.mock.lastCall?.[1]();
  town.now().voice.say('The bank.');
  expect(voice.say.mock.calls).toEqual([['The bank.']]);
});
