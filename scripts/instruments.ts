/** A sound's level, given the seconds since it began. */
export type Wave = (t: number) => number;
export type Instrument = (hz: number) => Wave;
type Overtone = [ratio: number, level: number, decay: number];

const SEMITONES = 'C.D.EF.G.A.B';

export const sine = (cycles: number) => Math.sin(2 * Math.PI * cycles);

export function pitch(note: string): number {
  const fromA4 = SEMITONES.indexOf(note.charAt(0)) - 9 + 12 * (Number(note.charAt(1)) - 4);
  return 440 * 2 ** (fromA4 / 12);
}

/** Full between 0 and `seconds`, with edges soft enough not to click. */
export function gate(t: number, seconds: number, edge = 0.012): number {
  return Math.max(0, Math.min(1, t / edge, (seconds - t) / edge));
}

/** Hit or plucked: each overtone dies away at its own pace. */
export function struck(...overtones: Overtone[]): Instrument {
  return (hz) => (t) =>
    Math.min(1, t / 0.003) *
    overtones.reduce(
      (sum, [ratio, level, decay]) => sum + level * sine(hz * ratio * t) * Math.exp(-t / decay),
      0,
    );
}

/** Blown or buzzed: steady for as long as it is held. */
export function held(seconds: number, harmonics: number[]): Instrument {
  return (hz) => (t) =>
    gate(t, seconds) * harmonics.reduce((sum, level, i) => sum + level * sine(hz * (i + 1) * t), 0);
}

export function chirp(fromHz: number, toHz: number, seconds: number): Wave {
  return (t) => gate(t, seconds, seconds / 2) * sine(fromHz * t + ((toHz - fromHz) * t * t) / (2 * seconds));
}

export function mix(...waves: Wave[]): Wave {
  return (t) => waves.reduce((sum, wave) => sum + wave(t), 0);
}

export function at(start: number, wave: Wave): Wave {
  return (t) => (t < start ? 0 : wave(t - start));
}

/** Notes a `beat` apart; "-" is a rest and "C5+E5" a chord. */
export function tune(instrument: Instrument, beat: number, notes: string): Wave {
  const steps = notes.split(' ').map((step) => (step === '-' ? [] : step.split('+')));
  return mix(...steps.flatMap((chord, i) => chord.map((note) => at(i * beat, instrument(pitch(note))))));
}

export function repeat(times: number, every: number, wave: Wave): Wave {
  return mix(...Array.from({ length: times }, (_, i) => at(i * every, wave)));
}

export const glass = struck([1, 1, 0.3], [2, 0.3, 0.18], [3, 0.1, 0.1]);
export const bell = struck([1, 1, 0.42], [2, 0.5, 0.3], [2.76, 0.35, 0.2], [5.4, 0.15, 0.08]);
export const harp = struck([1, 1, 0.42], [2, 0.45, 0.25], [3, 0.2, 0.15], [4, 0.08, 0.1]);
export const marimba = struck([1, 1, 0.16], [4, 0.3, 0.04], [9.2, 0.06, 0.015]);
