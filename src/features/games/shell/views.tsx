import type { GameProps } from '@/kits/games/play/records';
import type { GamesInfo } from '@/kits/games/records';
import type { FetchView } from './useFetchedView';

/** The view of each play game, by its key in the catalogue. A game's code is fetched when it is opened. */
export const PLAY_VIEWS: Partial<Record<string, FetchView<GameProps>>> = {
  // Board games

  // Words and memory
  hangman: async () => (await import('../words/Hangman')).Hangman,
  memory: async () => (await import('../memory/pairGames')).Memory,
  rhymematch: async () => (await import('../memory/pairGames')).RhymeMatch,
  simon: async () => (await import('../memory/Simon')).Simon,

  // Puzzles

  // Cards
};

/** The breakfast race opens a play for each racer by itself, so it is given only the people. */
export const RACE_VIEW: FetchView<{ info: GamesInfo }> | undefined = undefined;
