import type { Pair } from '@/features/games/board/turns';
import type { TurnMove } from '@/features/games/families/records';
import { startGame, type TurnGameKey, type TurnGameState } from '@/features/games/families/rules/turnGames';
import { seeded } from '@/foundation/random';
import { DAD, MOM, NORA, THEO } from '../../../demo';

interface Sample {
  id: string;
  game: TurnGameKey;
  players: Pair<string>;
  /** An invite that was taken back before the second player said yes. */
  cancelled?: true;
  /** Where the start is left to chance. */
  state?: TurnGameState;
  moves: TurnMove[];
}

const GRANDPA = 'walter';

/** No sample waits for Maya, a kid or the kitchen, so the demo's screens open without a chip on them. */
export const SAMPLES: Sample[] = [
  {
    id: 'sample-chess',
    game: 'chess',
    players: [DAD.id, GRANDPA],
    // prettier-ignore
    moves: [
      { from: [6, 4], to: [4, 4] }, { from: [1, 4], to: [3, 4] },
      { from: [7, 6], to: [5, 5] }, { from: [0, 1], to: [2, 2] },
    ],
  },
  {
    id: 'sample-battleship',
    game: 'battleship',
    players: [NORA.id, GRANDPA],
    state: startGame('battleship', {}, seeded(1)),
    moves: [27, 9, 36, 18, 12, 45, 50, 30, 21].map((i) => ({ i })),
  },
  {
    id: 'sample-mancala',
    game: 'mancala',
    players: [MOM.id, GRANDPA],
    moves: [2, 5, 8, 7, 1].map((pit) => ({ pit })),
  },
  {
    id: 'sample-c4',
    game: 'c4',
    players: [THEO.id, DAD.id],
    moves: [3, 3, 4, 4, 2, 5, 1].map((col) => ({ col })),
  },
  { id: 'sample-reversi', game: 'reversi', players: [MOM.id, GRANDPA], cancelled: true, moves: [] },
];
