import { afterEach, expect, test, vi } from 'vitest';
import { SAMPLE_RATE } from '../../scripts/wav';
import { synthesise, wordTimings } from './synthesis';

afterEach(() => void vi.unstubAllEnvs());

test('without espeak-ng a clip is a hum as long as the text, with a start for every word', async () => {
  vi.stubEnv('PATH', '/nowhere');
  const text = 'Come and eat dinner!';
  const pcm = await synthesise(text, 'en', 1);
  expect(pcm.length / 2 / SAMPLE_RATE).toBeCloseTo(1.2);
  expect(wordTimings(text, pcm)).toEqual([0, 0.3, 0.54, 0.78]);
});
