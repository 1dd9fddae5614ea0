/** Synthesises the app's built-in sounds into assets/sounds/: `npx tsx scripts/make-sounds.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { SoundName } from '@/kits/speech/soundNames';
import { pcmOf, SAMPLE_RATE, wavFile } from './wav';

/** A sound's level, given the seconds since it began. */
type Wave = (t: number) => number;
type Instrument = (hz: number) => Wave;
type Overtone = [ratio: number, level: number, decay: number];

const PEAK = 0.85;
const CLOSING_FADE = 0.04;
const SEMITONES = 'C.D.EF.G.A.B';

const sine = (cycles: number) => Math.sin(2 * Math.PI * cycles);

function pitch(note: string): number {
  const fromA4 = SEMITONES.indexOf(note.charAt(0)) - 9 + 12 * (Number(note.charAt(1)) - 4);
  return 440 * 2 ** (fromA4 / 12);
}

/** Full between 0 and `seconds`, with edges soft enough not to click. */
function gate(t: number, seconds: number, edge = 0.012): number {
  return Math.max(0, Math.min(1, t / edge, (seconds - t) / edge));
}

/** Hit or plucked: each overtone dies away at its own pace. */
function struck(...overtones: Overtone[]): Instrument {
  return (hz) => (t) =>
    Math.min(1, t / 0.003) *
    overtones.reduce(
      (sum, [ratio, level, decay]) => sum + level * sine(hz * ratio * t) * Math.exp(-t / decay),
      0,
    );
}

/** Blown or buzzed: steady for as long as it is held. */
function held(seconds: number, harmonics: number[]): Instrument {
  return (hz) => (t) =>
    gate(t, seconds) * harmonics.reduce((sum, level, i) => sum + level * sine(hz * (i + 1) * t), 0);
}

function chirp(fromHz: number, toHz: number, seconds: number): Wave {
  return (t) => gate(t, seconds, seconds / 2) * sine(fromHz * t + ((toHz - fromHz) * t * t) / (2 * seconds));
}

function mix(...waves: Wave[]): Wave {
  return (t) => waves.reduce((sum, wave) => sum + wave(t), 0);
}

function at(start: number, wave: Wave): Wave {
  return (t) => (t < start ? 0 : wave(t - start));
}

/** Notes a `beat` apart; "-" is a rest and "C5+E5" a chord. */
function tune(instrument: Instrument, beat: number, notes: string): Wave {
  const steps = notes.split(' ').map((step) => (step === '-' ? [] : step.split('+')));
  return mix(...steps.flatMap((chord, i) => chord.map((note) => at(i * beat, instrument(pitch(note))))));
}

function repeat(times: number, every: number, wave: Wave): Wave {
  return mix(...Array.from({ length: times }, (_, i) => at(i * every, wave)));
}

const glass = struck([1, 1, 0.3], [2, 0.3, 0.18], [3, 0.1, 0.1]);
const bell = struck([1, 1, 0.42], [2, 0.5, 0.3], [2.76, 0.35, 0.2], [5.4, 0.15, 0.08]);
const harp = struck([1, 1, 0.42], [2, 0.45, 0.25], [3, 0.2, 0.15], [4, 0.08, 0.1]);
const marimba = struck([1, 1, 0.16], [4, 0.3, 0.04], [9.2, 0.06, 0.015]);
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
