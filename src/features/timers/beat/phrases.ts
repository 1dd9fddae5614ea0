export const TIMES_UP = 'Time’s up! Freeze!';
export const READY_SET_GO = 'Ready, set, go!';
export const TEN_SECONDS = 'Ten seconds!';
export const ONE_MINUTE = 'One minute left! Hurry hurry!';
export const HALFWAY = 'Halfway there! Keep going!';

export const CHEERS = [
  'You’re doing great!',
  'Speedy hands!',
  'Keep going, team!',
  'Wow, look at you go!',
  'Super helpers!',
  'Faster than a rocket!',
  'Nice work, keep it up!',
];

export const COUNTDOWN_CHEERS = [
  'Great work, keep going!',
  'You’re doing great!',
  'Speedy hands, keep it up!',
  'Nice job, don’t stop now!',
  'Look at you go!',
  'Super helpers, keep going!',
  'Faster than a rocket!',
];

/** What every race says, so its clips are fetched ahead. */
export const BEAT_LINES = (): string[] => [
  TIMES_UP,
  READY_SET_GO,
  TEN_SECONDS,
  ONE_MINUTE,
  HALFWAY,
  ...CHEERS,
];

export const nthLine = (lines: string[], n: number): string => lines[n % lines.length] ?? '';
