import type { PlayKey } from '@/kits/games/catalogue/play';
import type { GameProps } from '@/kits/games/play/records';
import type { GamesInfo } from '@/kits/games/records';
import type { FetchView } from './useFetchedView';

/** Pictionary and the breakfast race are played outside the shell. */
type ShellKey = Exclude<PlayKey, 'pict' | 'race'>;

/** The view of each play game, by its key in the catalogue. A game's code is fetched when it is opened. */
export const PLAY_VIEWS: Record<ShellKey, FetchView<GameProps>> = {
  // Board games
  ttt: async () => (await import('../board/ttt/TicTacToe')).TicTacToe,
  c4: async () => (await import('../board/c4/ConnectFour')).ConnectFour,
  chess: async () => (await import('../board/chess/Chess')).Chess,
  checkers: async () => (await import('../board/checkers/Checkers')).Checkers,
  reversi: async () => (await import('../board/reversi/Reversi')).Reversi,
  dots: async () => (await import('../board/dots/Dots')).Dots,
  snakes: async () => (await import('../board/snakes/Snakes')).Snakes,
  mancala: async () => (await import('../board/mancala/Mancala')).Mancala,
  battleship: async () => (await import('../board/battleship/Battleship')).Battleship,

  // Words and memory
  hangman: async () => (await import('../words/Hangman')).Hangman,
  memory: async () => (await import('../memory/pairGames')).Memory,
  rhymematch: async () => (await import('../memory/pairGames')).RhymeMatch,
  simon: async () => (await import('../memory/Simon')).Simon,

  // Puzzles
  maze: async () => (await import('../puzzles/maze/Maze')).Maze,
  diff: async () => (await import('../puzzles/hidden/SpotDifference')).SpotDifference,
  find: async () => (await import('../puzzles/hidden/FindIt')).FindIt,
  spell: async () => (await import('../puzzles/spelling/Spelling')).Spelling,
  slide: async () => (await import('../puzzles/sliding/Slide')).Slide,
  g2048: async () => (await import('../puzzles/sliding/G2048')).G2048,
  sudoku: async () => (await import('../puzzles/sudoku/Sudoku')).Sudoku,
  mines: async () => (await import('../puzzles/mines/Minesweeper')).Minesweeper,
  nonogram: async () => (await import('../puzzles/nonogram/Nonogram')).Nonogram,
  wordsearch: async () => (await import('../puzzles/wordsearch/WordSearch')).WordSearch,
  crossword: async () => (await import('../puzzles/crossword/Crossword')).Crossword,
  tangram: async () => (await import('../puzzles/tangram/Tangram')).Tangram,
  pattern: async () => (await import('../puzzles/pattern/PatternBlocks')).PatternBlocks,
  code: async () => (await import('../puzzles/robot/RobotCode')).RobotCode,

  // Cards
  colormatch: async () => (await import('../cards/colormatch/ColorMatch')).ColorMatch,
  gofish: async () => (await import('../cards/gofish/GoFish')).GoFish,
  war: async () => (await import('../cards/war/War')).War,
};

/** The breakfast race opens a play for each racer by itself, so it is given only the people. */
export const RACE_VIEW: FetchView<{ info: GamesInfo }> = async () =>
  (await import('../puzzles/race/BreakfastRace')).BreakfastRace;
