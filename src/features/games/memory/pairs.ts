import { shuffle } from '@/foundation/random';

export interface MatchCard {
  face: string;
  word?: string;
  /** What two matching cards have in common. */
  pair: string | number;
}

/** Cards are named by their place on the board. */
interface Pairs {
  /** The cards turned up in this try. Two here means a mismatch, which locks the board until they turn back. */
  open: number[];
  matched: number[];
  tries: number;
}

export const NONE_TURNED: Pairs = { open: [], matched: [], tries: 0 };

// prettier-ignore
const FACES = ['🐶', '🐱', '🦊', '🐸', '🐵', '🦁', '🐷', '🐼', '🐨', '🐙', '🦄', '🐢', '🦋', '🐞', '🐳', '🦖', '🍕', '🍩'];

export function dealMemory(cards: number, draw?: (n: number) => number): MatchCard[] {
  const faces = shuffle(FACES, draw).slice(0, cards / 2);
  return shuffle([...faces, ...faces], draw).map((face) => ({ face, pair: face }));
}

/** The board after a tap on a card, or null when the tap does nothing. */
export function turnCard(board: Pairs, cards: readonly MatchCard[], place: number): Pairs | null {
  const { open, matched, tries } = board;
  if (open.length === 2 || open.includes(place) || matched.includes(place)) return null;
  const [first] = open;
  if (first === undefined) return { ...board, open: [place] };
  return cards[first]?.pair === cards[place]?.pair
    ? { open: [], matched: [...matched, first, place], tries: tries + 1 }
    : { open: [first, place], matched, tries: tries + 1 };
}
