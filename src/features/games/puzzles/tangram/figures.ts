import { PIECES, type PieceId, type TangramPuzzle } from './TangramGeometry';

/** The top left corner of a piece's box, its quarter turns, and whether it lies turned over. */
type Place = [x: number, y: number, rot?: number, side?: 'flipped'];

function figure(
  name: string,
  emoji: string,
  places: Record<PieceId, Place>,
  pre: PieceId[] = [],
): TangramPuzzle {
  const at = PIECES.map(({ id }) => {
    const [x, y, rot = 0, side] = places[id];
    return { id, x, y, rot, flip: side === 'flipped' };
  });
  return { name, emoji, at, pre };
}

// Each name must read well after "a". In an easy figure the loose pieces start correctly turned, and an upright piece
// doesn't fit the tray, so upright pieces must be among the three that start in place.

// prettier-ignore
const EASY = [
  figure('house', '🏠', {
    t1: [0, 3], t2: [0, 5], m: [0, 5], q: [2.5, 0], p: [2.5, 1.5, 1], s1: [2, 5, 2], s2: [3, 5, 3],
  }, ['t1', 'p', 's2']),
  figure('sailboat', '⛵', {
    t1: [2.5, 2, 1], t2: [2.5, 4], m: [0, 4, 2], q: [5, 0.5], p: [1, 6, 0, 'flipped'], s1: [3, 6, 2], s2: [2.5, 0, 1],
  }, ['t1', 'm', 's2']),
  figure('tree', '🎄', {
    t1: [1, 2], t2: [2, 4], m: [0, 4, 2], q: [2, 0], p: [1.5, 6], s1: [2, 4, 2], s2: [2, 4, 1],
  }, ['t1', 'm', 's2']),
  figure('heart', '❤️', {
    t1: [0, 0], t2: [0, 2, 2], m: [3, 3], q: [3, 0], p: [3, 2], s1: [4, 1], s2: [2, 3, 3],
  }, ['t1', 'm', 's2']),
  figure('duck', '🦆', {
    t1: [3, 3.5], t2: [5, 3.5, 2], m: [0, 0, 2], q: [2, 3.5], p: [2, 1.5, 1, 'flipped'], s1: [2, 0.5, 1], s2: [3, 3.5, 2],
  }, ['t1', 'p', 's1']),
  figure('dog', '🐕', {
    t1: [1.5, 2, 1], t2: [3.5, 2, 3], m: [0, 0, 2], q: [2.5, 2], p: [5.5, 0, 1, 'flipped'], s1: [1.5, 2, 2], s2: [3.5, 2, 2],
  }, ['t1', 't2', 'p']),
  figure('ship', '🚢', {
    t1: [0, 2, 2], t2: [2, 2], m: [4, 0], q: [4, 1], p: [5, 2], s1: [5, 0, 3], s2: [5, 3, 2],
  }, ['t1', 'm', 's1']),
  figure('candy', '🍬', {
    t1: [0, 0, 1], t2: [6, 0, 3], m: [2, 0, 2], q: [4, 1], p: [2, 2, 0, 'flipped'], s1: [3, 3, 2], s2: [4, 0, 1],
  }, ['t1', 't2', 's2']),
];

// prettier-ignore
const MEDIUM = [
  figure('cat', '🐈', {
    t1: [2, 3, 1], t2: [2, 5], m: [0, 5, 2], q: [1, 1], p: [6, 4, 1, 'flipped'], s1: [1, 0, 1], s2: [2, 0, 3],
  }),
  figure('rocket', '🚀', {
    t1: [1, 1, 1], t2: [1, 3, 3], m: [1, 1, 1], q: [0, 5], p: [3, 5, 1], s1: [1, 0], s2: [0, 6, 1],
  }),
  figure('fish', '🐟', {
    t1: [2, 1, 3], t2: [4, 1, 1], m: [3.5, 0.5, 1], q: [0, 0], p: [7, 1, 1, 'flipped'], s1: [6, 2, 3], s2: [7, 3, 3],
  }),
  figure('swan', '🦢', {
    t1: [2, 3], t2: [4, 3, 2], m: [4, 1, 3], q: [1, 3], p: [1, 1, 1, 'flipped'], s1: [1, 0, 1], s2: [0, 0, 3],
  }),
  figure('candle', '🕯️', {
    t1: [0, 2, 1], t2: [0, 4, 3], m: [0, 2, 1], q: [0, 0], p: [2, 5, 1, 'flipped'], s1: [0, 6, 1], s2: [0, 7],
  }),
  figure('whale', '🐳', {
    t1: [0, 3], t2: [2, 3, 2], m: [0, 3], q: [0.5, 1], p: [4, 2], s1: [5, 0, 3], s2: [6, 1],
  }),
  figure('rabbit', '🐇', {
    t1: [1, 2], t2: [1, 4, 2], m: [3, 4, 2], q: [0, 2], p: [1, 0, 1], s1: [0, 1, 1], s2: [1, 5],
  }),
  figure('hen', '🐔', {
    t1: [2, 3, 2], t2: [2, 1], m: [6, 1], q: [1, 1], p: [5, 0, 1], s1: [0, 1, 2], s2: [3, 5],
  }),
];

// prettier-ignore
const HARD = [
  figure('llama', '🦙', {
    t1: [3, 3, 1], t2: [5, 3, 3], m: [0, 0, 2], q: [4, 3], p: [2, 1, 1], s1: [3, 3, 2], s2: [5, 3, 2],
  }),
  figure('long arrow', '↗️', {
    t1: [2.5, 0, 2], t2: [4.5, 0, 3], m: [1, 4.5], q: [3, 1.5], p: [1, 3.5], s1: [2, 2.5], s2: [0, 4.5, 3],
  }),
  figure('bridge', '🌉', {
    t1: [0, 0, 2], t2: [0, 0, 1], m: [4, 0, 1], q: [4, 1], p: [2, 1], s1: [3, 0], s2: [5, 2, 3],
  }),
  figure('chair', '🪑', {
    t1: [0, 2, 1], t2: [2, 2, 3], m: [0, 0], q: [0, 1], p: [1, 2], s1: [1, 0, 3], s2: [1, 3, 2],
  }),
  figure('sand timer', '⌛', {
    t1: [0, 0, 2], t2: [0, 2], m: [4, 2, 3], q: [2, 1], p: [3, 0], s1: [3, 1, 2], s2: [3, 2, 3],
  }),
  figure('mountain', '⛰️', {
    t1: [0, 2], t2: [4, 2], m: [2, 0, 2], q: [4, 1], p: [2, 2, 0, 'flipped'], s1: [3, 3, 2], s2: [4, 0, 1],
  }),
  figure('gem', '💎', {
    t1: [0, 0], t2: [0, 2, 2], m: [0, 2, 3], q: [2, 3], p: [0, 4, 0, 'flipped'], s1: [1, 5, 2], s2: [3, 2, 3],
  }),
  figure('square', '🟧', {
    t1: [0, 0, 2], t2: [0, 0, 1], m: [2, 2, 2], q: [2, 1], p: [0, 3], s1: [3, 0, 3], s2: [1, 2],
  }),
];

const FIGURES = { easy: EASY, medium: MEDIUM, hard: HARD };

export const tangramsFor = (level: keyof typeof FIGURES): readonly TangramPuzzle[] => FIGURES[level];
