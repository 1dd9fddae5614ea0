/** Synthesises the app's built-in sounds into assets/sounds/: `npx tsx scripts/make-sounds.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { SoundName } from '@/kits/speech/soundNames';
import {
  at,
  bell,
  chirp,
  gate,
  glass,
  harp,
  held,
  marimba,
  mix,
  pitch,
  repeat,
  sine,
  struck,
  tune,
  type Wave,
} from './instruments';
import { pcmOf, SAMPLE_RATE, wavFile } from './wav';

const PEAK = 0.85;
const CLOSING_FADE = 0.04;

const woodblock = struck([1, 1, 0.014], [2.3, 0.5, 0.007]);
const beep = (seconds: number) => held(seconds, [1, 0, 0.15]);
const brass = (seconds: number) => held(seconds, [1, 0.6, 0.35, 0.18, 0.08]);
const horn = (seconds: number) => held(seconds, [1, 0.8, 0.7, 0.4, 0.25, 0.12]);
const wail: Wave = (t) => gate(t, 1.8, 0.08) * sine(760 * t - 27 * sine(t / 0.9));

const SOUNDS: Record<SoundName | 'wheel-click' | 'ding', [seconds: number, wave: Wave]> = {
  chime: [1.4, tune(glass, 0.16, 'E5 A5 E6')],
  tick: [0.12, woodblock(1250)],
  go: [0.75, mix(tune(beep(0.09), 0.11, 'C5 E5 G5'), at(0.33, beep(0.38)(pitch('C6'))))],
  yay: [1.7, mix(tune(marimba, 0.09, 'C5 E5 G5 C6 - G5'), tune(glass, 0.09, '- - - - - - C6+E6+G6 - C7'))],
  timesup: [1.35, mix(tune(brass(0.24), 0.28, 'G4 E4'), at(0.56, brass(0.72)(pitch('C4'))))],
  siren: [1.8, wail],
  bus: [1.1, mix(tune(horn(0.22), 0, 'F4+A4'), at(0.34, tune(horn(0.68), 0, 'F4+A4')))],
  'wheel-click': [0.07, mix(woodblock(1900), woodblock(620))],
  ding: [1.3, tune(glass, 0, 'G6+C6')],
  'alarm-bells': [2.7, tune(bell, 0.32, 'E6 C6 D6 G5')],
  'alarm-birds': [
    2.2,
    mix(
      repeat(3, 0.16, chirp(2300, 3500, 0.1)),
      at(0.7, repeat(6, 0.07, chirp(3700, 2900, 0.05))),
      at(1.4, repeat(2, 0.36, mix(chirp(2000, 2900, 0.13), at(0.14, chirp(3000, 2300, 0.17))))),
    ),
  ],
  'alarm-beeps': [0.8, tune(beep(0.11), 0.19, 'B5 B5 B5 B5')],
  'alarm-harp': [2.9, tune(harp, 0.13, 'C4 E4 G4 A4 C5 E5 G5 A5 C6 - G5+E6')],
  'alarm-marimba': [2.3, tune(marimba, 0.16, 'G4 C5 E5 C5 G5 - E5 D5 E5 C5+C4')],
  'alarm-rise': [
    2.1,
    mix(tune(brass(0.15), 0.19, 'G4 C5 E5 C5 G4 C5 E5'), at(1.33, brass(0.7)(pitch('G5')))),
  ],
};

function render(seconds: number, wave: Wave): Float32Array {
  const samples = Float32Array.from({ length: Math.round(seconds * SAMPLE_RATE) }, (_, i) => {
    const t = i / SAMPLE_RATE;
    return wave(t) * Math.min(1, (seconds - t) / CLOSING_FADE);
  });
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  return samples.map((sample) => (sample * PEAK) / loudest);
}

const folder = path.join(__dirname, '../assets/sounds');
mkdirSync(folder, { recursive: true });
for (const [name, [seconds, wave]] of Object.entries(SOUNDS)) {
  writeFileSync(path.join(folder, `${name}.wav`), wavFile(pcmOf(render(seconds, wave))));
}
