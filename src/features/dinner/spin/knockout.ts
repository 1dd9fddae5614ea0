import type { Shuffle, SpinChoice } from './records';

const MOST_ENTRANTS = 16;

interface Knockout {
  round: SpinChoice[];
  /** This round's winners so far. */
  next: SpinChoice[];
  /** Where in `round` the pair on show begins. */
  i: number;
  /** The round's number, from 1. */
  no: number;
}

export function startKnockout(items: SpinChoice[], shuffled: Shuffle): Knockout {
  return { round: shuffled(items).slice(0, MOST_ENTRANTS), next: [], i: 0, no: 1 };
}

export const pairOf = ({ round, i }: Knockout) => round.slice(i, i + 2);

export const winnerOf = ({ round }: Knockout) => (round.length === 1 ? round[0] : undefined);

export function choose({ round, next, i, no }: Knockout, chosen: SpinChoice): Knockout {
  const waiting = round.slice(i + 2);
  if (waiting.length > 1) return { round, next: [...next, chosen], i: i + 2, no };
  // An entrant without a partner goes through unplayed.
  return { round: [...next, chosen, ...waiting], next: [], i: 0, no: no + 1 };
}

export function roundTitle({ round, no }: Knockout): string {
  if (round.length === 2) return 'Final!';
  return round.length <= 4 ? 'Semi-final' : `Round ${no}`;
}
