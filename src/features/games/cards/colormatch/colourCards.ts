export const COLS = ['red', 'yellow', 'green', 'blue'] as const;
export type Col = (typeof COLS)[number];

/** The mark tells the colours apart for those who can't by eye. */
export const COL_INFO = {
  red: { name: 'red', hex: '#D63A2A', mark: '●' },
  yellow: { name: 'yellow', hex: '#E9B10E', mark: '★' },
  green: { name: 'green', hex: '#2E8B57', mark: '▲' },
  blue: { name: 'blue', hex: '#2F6FB5', mark: '■' },
};

export const KIND_MARK = { skip: '🚫', rev: '🔁', plus2: '+2', wild: '🌈' };
export const KIND_NAME = { skip: 'Skip', rev: 'Turn around', plus2: 'Plus two', wild: 'Rainbow' };

export interface ColourMatchCard {
  id: number;
  /** A Rainbow has none. */
  col: Col | null;
  kind: 'num' | keyof typeof KIND_MARK;
  /** −1 for any card that is not a number. */
  n: number;
}

type Face = Omit<ColourMatchCard, 'id'>;

const NUMBERS = [0, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9];
const ACTIONS = ['skip', 'skip', 'rev', 'rev', 'plus2', 'plus2'] as const;
const RAINBOWS = 4;

export function makeDeck(): ColourMatchCard[] {
  const coloured = COLS.flatMap((col) => [
    ...NUMBERS.map((n): Face => ({ col, kind: 'num', n })),
    ...ACTIONS.map((kind): Face => ({ col, kind, n: -1 })),
  ]);
  const rainbows = Array.from({ length: RAINBOWS }, (): Face => ({ col: null, kind: 'wild', n: -1 }));
  return [...coloured, ...rainbows].map((face, id) => ({ ...face, id }));
}

export function cardName({ col, kind, n }: ColourMatchCard): string {
  const name = kind === 'num' ? String(n) : KIND_NAME[kind];
  return col ? `${COL_INFO[col].name} ${name}` : name;
}

/** By colour with the Rainbows last, and within a colour the action cards first. */
export function sortedHand(hand: readonly ColourMatchCard[]): ColourMatchCard[] {
  const colourRank = ({ col }: ColourMatchCard) => (col ? COLS.indexOf(col) : COLS.length);
  return [...hand].sort((a, b) => colourRank(a) - colourRank(b) || a.n - b.n || a.kind.localeCompare(b.kind));
}
