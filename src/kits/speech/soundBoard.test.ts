import { readdirSync, readFileSync } from 'node:fs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pretendAudio } from '../../../test/devices/node/audio';
import { createSoundBoard } from './soundBoard';
import { ALARM_SOUNDS, isAlarmSound } from './soundNames';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function setUp() {
  const { players, createPlayer } = pretendAudio();
  return { players, ...createSoundBoard(createPlayer) };
}

test('a sound restarts on its one player, at a volume kept between 0 and 1', () => {
  const { play, players } = setUp();
  play('chime', 5);
  play('tick', -1);
  for (const player of players) player.currentTime = 0.1;
  play('chime', 5);
  expect(players).toMatchObject([
    { played: ['chime', 'chime'], volume: 1, currentTime: 0 },
    { played: ['tick'], volume: 0, currentTime: 0.1 },
  ]);
});

test('a second ring keeps the first one’s sound, as loud as the louder, for two minutes of its own', () => {
  const { startRing, players } = setUp();
  startRing(0.35, 'no such sound');
  vi.advanceTimersByTime(110_000);
  startRing(1, 'harp');
  startRing(0.7);
  vi.advanceTimersByTime(119_999);
  expect(players).toMatchObject([{ source: 'chime', volume: 1, playing: true }]);
  vi.advanceTimersByTime(1);
  expect([players[0]?.playing, vi.getTimerCount()]).toEqual([false, 0]);
});

test('only the keys of the table are alarm sounds', () => {
  expect(['bells', 'alarm-bells', 'toString', 3, undefined].filter(isAlarmSound)).toEqual(['bells']);
});

test('the sound files are distinct and unclipped, and a ring’s sound ends before it repeats', () => {
  const read = (file: string) => readFileSync(`assets/sounds/${file}`);
  const wavs = readdirSync('assets/sounds').map(read);
  expect(new Set(wavs.map((wav) => wav.toString('base64'))).size).toBe(wavs.length);
  for (const wav of wavs) {
    const samples = new Int16Array(Uint8Array.from(wav.subarray(44)).buffer);
    const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0) / 32_768;
    expect(peak).toBeGreaterThan(0.5);
    expect(peak).toBeLessThan(0.95);
  }
  for (const { file, every } of Object.values(ALARM_SOUNDS)) {
    const wav = read(`${file}.wav`);
    const [bytes, bytesASecond] = [wav.readUInt32LE(40), wav.readUInt32LE(28)];
    expect((bytes / bytesASecond) * 1000).toBeLessThanOrEqual(every);
  }
});
