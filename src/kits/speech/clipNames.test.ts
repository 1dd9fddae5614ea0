import { expect, test } from 'vitest';
import { clipName, engineOf, voiceFor } from './clipNames';

test('a clip’s name is stable, and changes with all that makes the clip', () => {
  const name = clipName('h1', 'piper:x', 1, 'abc');
  expect(name).toBe('v09b031cbc535ac55');
  expect([
    clipName('h2', 'piper:x', 1, 'abc'),
    clipName('h1', 'piper:y', 1, 'abc'),
    clipName('h1', 'piper:x', 0.9, 'abc'),
    clipName('h1', 'piper:x', 1, 'abd'),
  ]).not.toContain(name);
});

test('only the natural and host forms belong to the natural engine', () => {
  const voices = ['kokoro:willow', 'host:max', 'host', 'piper:amy', ''];
  expect(voices.map(engineOf)).toEqual(['kokoro', 'kokoro', 'piper', 'piper', 'piper']);
});

test('a voice asked for wins over the use’s, and that over the family voice', () => {
  const settings = { default: 'amy', beat: 'host', timers: '' };
  expect(voiceFor(settings, 'beat', 'ryan')).toBe('ryan');
  expect(voiceFor(settings, 'beat')).toBe('host');
  expect([voiceFor(settings, 'timers'), voiceFor(settings, 'say'), voiceFor({})]).toEqual(['amy', 'amy', '']);
});
