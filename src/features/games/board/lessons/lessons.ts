import type { Kind } from '../chess/pieces';
import type { Square } from '../squares';

export interface LessonLevel {
  /** The goal: just move the piece about, reach every star, or take every pawn. */
  kind: 'meet' | 'star' | 'catch';
  size: number;
  at: Square;
  /** How many moves finish a "meet" level. The default is one. */
  taps?: number;
  walls?: Square[];
  /** Black pawns, which never move. */
  foes?: Square[];
  stars?: Square[];
  /** The spoken instruction, where the usual one won't do. */
  say?: string;
}

export interface ChessLesson {
  pt: Kind;
  /** Spoken, and the lesson's key in a learner's progress. */
  name: string;
  title: string;
  /** Said with the sticker. */
  end: string;
  levels: [LessonLevel, ...LessonLevel[]];
}

// prettier-ignore
export const LESSONS: ChessLesson[] = [
  {
    pt: 'r',
    name: 'rook',
    title: 'Rook',
    end: 'You learned the rook! It slides straight, like a train.',
    levels: [
      {
        kind: 'meet', size: 6, at: [3, 2], taps: 3,
        say: 'This is the rook. It slides straight, like a train. Up, down, left or right, as far as it wants. Tap a glowing square to move it.',
      },
      { kind: 'star', size: 6, at: [5, 0], stars: [[0, 0]] },
      { kind: 'star', size: 6, at: [5, 0], stars: [[0, 5]] },
      {
        kind: 'star', size: 6, at: [5, 0], walls: [[2, 0], [5, 3]], stars: [[0, 5]],
        say: 'The blocks are in the way. The rook can’t jump over them. Get the rook to the star!',
      },
      { kind: 'catch', size: 6, at: [5, 0], foes: [[5, 4], [1, 4], [1, 1]] },
    ],
  },
  {
    pt: 'b',
    name: 'bishop',
    title: 'Bishop',
    end: 'You learned the bishop! It slides on the slants.',
    levels: [
      {
        kind: 'meet', size: 6, at: [2, 2], taps: 3,
        say: 'This is the bishop. It slides on the slants, corner to corner, like going down a slide. Tap a glowing square.',
      },
      { kind: 'star', size: 6, at: [5, 0], stars: [[2, 3]] },
      { kind: 'star', size: 6, at: [5, 0], stars: [[1, 2]] },
      { kind: 'star', size: 6, at: [5, 0], walls: [[3, 2]], stars: [[0, 3], [2, 5]] },
      { kind: 'catch', size: 6, at: [5, 2], foes: [[3, 0], [0, 3], [2, 5]] },
    ],
  },
  {
    pt: 'q',
    name: 'queen',
    title: 'Queen',
    end: 'You learned the queen! She goes straight and on the slants.',
    levels: [
      {
        kind: 'meet', size: 6, at: [2, 3], taps: 3,
        say: 'This is the queen. She is the strongest piece! She slides straight like the rook, and on the slants like the bishop. Tap a glowing square.',
      },
      { kind: 'star', size: 6, at: [5, 0], stars: [[2, 3]] },
      { kind: 'star', size: 6, at: [5, 0], stars: [[0, 0], [0, 5]] },
      { kind: 'star', size: 6, at: [5, 0], walls: [[4, 1], [3, 0], [5, 2], [2, 3]], stars: [[0, 4], [4, 5]] },
      { kind: 'catch', size: 6, at: [5, 5], foes: [[5, 1], [1, 1], [0, 4]] },
    ],
  },
  {
    pt: 'k',
    name: 'king',
    title: 'King',
    end: 'You learned the king! One step, any way.',
    levels: [
      {
        kind: 'meet', size: 5, at: [2, 2], taps: 3,
        say: 'This is the king. He is the most important piece, but he is slow. He steps just one square, any way. Tap a glowing square.',
      },
      { kind: 'star', size: 5, at: [4, 2], stars: [[3, 3]] },
      { kind: 'star', size: 5, at: [4, 0], stars: [[1, 1]] },
      {
        kind: 'star', size: 5, at: [4, 0], walls: [[3, 0], [3, 1]], stars: [[2, 0]],
        say: 'The blocks are in the way. Walk the king around them to the star!',
      },
      { kind: 'catch', size: 5, at: [2, 2], foes: [[1, 1], [1, 2], [2, 3]] },
    ],
  },
  {
    pt: 'n',
    name: 'knight',
    title: 'Knight',
    end: 'You learned the knight! It jumps in an L.',
    levels: [
      {
        kind: 'meet', size: 5, at: [2, 2], taps: 2,
        say: 'This is the knight. It looks like a horse. It jumps in an L: two squares one way, then one to the side. Tap a glowing square.',
      },
      {
        kind: 'meet', size: 5, at: [2, 2], walls: [[1, 1], [1, 2], [1, 3], [2, 1], [2, 3], [3, 1], [3, 2], [3, 3]],
        say: 'The knight can jump right over other pieces! Tap a glowing square.',
      },
      { kind: 'star', size: 5, at: [4, 0], stars: [[2, 1]] },
      { kind: 'star', size: 5, at: [4, 0], stars: [[4, 4]] },
      { kind: 'star', size: 5, at: [4, 4], stars: [[3, 4]] },
      { kind: 'catch', size: 5, at: [4, 0], foes: [[2, 1], [0, 2], [1, 4]] },
    ],
  },
  {
    pt: 'p',
    name: 'pawn',
    title: 'Pawn',
    end: 'You learned the pawn! And when a pawn gets all the way to the other side, it turns into a queen!',
    levels: [
      {
        kind: 'meet', size: 5, at: [3, 2],
        say: 'This is the pawn. It walks forward, one square at a time. On its very first move, it can go two! Tap a glowing square.',
      },
      {
        kind: 'meet', size: 5, at: [2, 1],
        say: 'After its first move, the pawn walks just one square forward. Tap the glowing square.',
      },
      {
        kind: 'meet', size: 5, at: [3, 2], walls: [[2, 2]], foes: [[2, 1], [2, 3]],
        say: 'A pawn can’t walk through things. But it can take a piece on the slant, one square forward and to the side. Take a pawn!',
      },
      { kind: 'star', size: 5, at: [3, 2], stars: [[1, 2]] },
      {
        kind: 'star', size: 5, at: [3, 1], foes: [[2, 2]], stars: [[1, 2]],
        say: 'Get the pawn to the star. Take the other pawn on the way!',
      },
      {
        kind: 'catch', size: 5, at: [3, 0], foes: [[2, 1], [1, 2], [0, 3]],
        say: 'Catch all 3 pawns with your pawn! Remember: a pawn takes on the slant.',
      },
      {
        kind: 'star', size: 5, at: [1, 2], stars: [[0, 2]],
        say: 'Walk the pawn all the way to the other side, and watch what happens!',
      },
    ],
  },
];

export const lessonFor = (name: string) => LESSONS.find((lesson) => lesson.name === name);

/** Undefined after the last lesson. */
export const lessonAfter = (lesson: ChessLesson) => LESSONS[LESSONS.indexOf(lesson) + 1];

export const firstUnlearned = (learned: readonly string[]) =>
  LESSONS.find(({ name }) => !learned.includes(name));
