import { execFile } from 'node:child_process';
import type { WordTimings } from '@/kits/speech/records';
import { pcmOf, SAMPLE_RATE } from '../../scripts/wav';

const WORDS_A_MINUTE = 165;
const SECONDS_A_CHARACTER = 0.06;
const WAV_HEADER_BYTES = 44;
const MOST_BYTES = 16_000_000;

/** A soft hum that lasts about as long as saying the text would. */
function hum(text: string, speed: number): Buffer {
  const length = Math.round((text.length * SECONDS_A_CHARACTER * SAMPLE_RATE) / speed);
  const level = (i: number) => 0.12 * Math.sin((Math.PI * i) / length);
  return pcmOf(
    Float32Array.from({ length }, (_, i) => level(i) * Math.sin((2 * Math.PI * 330 * i) / SAMPLE_RATE)),
  );
}

/** The text as 16-bit samples: spoken by espeak-ng where that is installed, hummed elsewhere. */
export function synthesise(text: string, espeakVoice: string, speed: number): Promise<Buffer> {
  const args = ['--stdout', '-v', espeakVoice, '-s', String(Math.round(WORDS_A_MINUTE * speed))];
  return new Promise((resolve) => {
    const { stdin } = execFile(
      'espeak-ng',
      args,
      { encoding: 'buffer', maxBuffer: MOST_BYTES },
      (error, wav) =>
        resolve(error || wav.length <= WAV_HEADER_BYTES ? hum(text, speed) : wav.subarray(WAV_HEADER_BYTES)),
    );
    // A program that didn't start is reported above. The text goes by pipe, so it is never taken for an option.
    stdin?.on('error', () => {}).end(text);
  });
}

/** Each word starts as far into the clip as it stands in the text. */
export function wordTimings(text: string, pcm: Buffer): WordTimings {
  const seconds = pcm.length / 2 / SAMPLE_RATE;
  return Array.from(text.matchAll(/\S+/g), ({ index }) =>
    Number(((seconds * index) / text.length).toFixed(3)),
  );
}
