import { HUE } from '@/foundation/ui/colors';
import { PLAY_HELP } from './playHelp';
import type { GameMode, PlayGameDef } from './records';

export type PlayKey = keyof typeof PLAY_HELP;
type PlayGame = PlayGameDef & { key: PlayKey };

const COMPUTER: GameMode = { label: '🤖 Computer', value: 'cpu' };
const TWO_PLAYERS: GameMode = { label: '👫 2 players', value: '2p', two: true };
const UP_TO_FOUR: GameMode = { label: '👫 2–4 players', value: 'group', two: true, max: 4 };
const JUST_PLAY: GameMode = { label: 'Play', value: '' };
const EASY = { label: '🙂 Easy', value: 'easy' };
const MEDIUM = { label: '🤔 Medium', value: 'medium' };
const HARD = { label: '🔥 Hard', value: 'hard' };

const GAMES: Omit<PlayGame, 'help'>[] = [
  {
    key: 'ttt',
    emoji: '⭕',
    title: 'Tic-tac-toe',
    color: HUE.sky,
    modes: [{ label: '🤖 Easy', value: 'easy' }, { label: '🤖 Hard', value: 'hard' }, TWO_PLAYERS],
  },
  { key: 'c4', emoji: '🔴', title: 'Connect Four', color: HUE.mustard, modes: [COMPUTER, TWO_PLAYERS] },
  {
    key: 'memory',
    emoji: '🃏',
    title: 'Memory match',
    color: HUE.plum,
    modes: [
      { label: '12 cards', value: '12' },
      { label: '16 cards', value: '16' },
      { label: '24 cards', value: '24' },
    ],
  },
  {
    key: 'hangman',
    emoji: '🎈',
    title: 'Hangman',
    color: HUE.tomato,
    tag: '🙂 or 👫 2 players',
    modes: [
      { label: '🙂 1 player', value: 'solo' },
      { label: '👫 Take turns', value: 'turns', two: true },
      { label: '✍️ Make a word', value: 'make', two: true },
    ],
    extras: [
      { key: 'level', label: 'Level:', options: [EASY, MEDIUM, HARD] },
      {
        key: 'hint',
        label: 'Hint:',
        options: [
          { label: '💡 On', value: 'on' },
          { label: 'Off', value: 'off' },
        ],
      },
    ],
  },
  {
    key: 'colormatch',
    emoji: '🌈',
    title: 'Color Match',
    color: '#2F6FB5',
    tag: '🤖 or 👫 2–4 players',
    modes: [COMPUTER, UP_TO_FOUR],
    extras: [
      {
        key: 'hand',
        label: 'Cards:',
        options: [
          { label: '7 each', value: '7' },
          { label: '5 each (quicker)', value: '5' },
        ],
      },
    ],
  },
  {
    key: 'gofish',
    emoji: '🐟',
    title: 'Go Fish',
    color: HUE.navy,
    tag: '🤖 or 👫 2–4 players',
    modes: [COMPUTER, UP_TO_FOUR],
    extras: [
      {
        key: 'theme',
        label: 'Cards:',
        options: [
          { label: '🐶 Animals', value: 'animals' },
          { label: '🔢 Numbers', value: 'numbers' },
        ],
      },
    ],
  },
  {
    key: 'war',
    emoji: '⚔️',
    title: 'War',
    color: '#8B2E2E',
    tag: '🤖 or 👫 2 players · bigger numbers',
    modes: [COMPUTER, TWO_PLAYERS],
    extras: [
      {
        key: 'level',
        label: 'Numbers:',
        options: [
          { label: '1 to 10', value: '10' },
          { label: '1 to 20', value: '20' },
        ],
      },
      {
        key: 'size',
        label: 'Game:',
        options: [
          { label: 'Short', value: '10' },
          { label: 'Long', value: '20' },
        ],
      },
    ],
  },
  {
    key: 'pict',
    emoji: '🎭',
    title: 'Pictionary',
    color: HUE.fuchsia,
    tag: '👫 2–6 players · on the Draw board',
    modes: [{ label: '👫 2–6 players', value: 'group', two: true, max: 6 }],
  },
  { key: 'simon', emoji: '🟢', title: 'Simon', color: HUE.basil, modes: [JUST_PLAY] },
  {
    key: 'maze',
    emoji: '🐭',
    title: 'Mazes',
    color: HUE.mustard,
    modes: [
      { label: 'Small', value: '6' },
      { label: 'Medium', value: '8' },
      { label: 'Big', value: '12' },
    ],
  },
  { key: 'diff', emoji: '👀', title: 'Spot the difference', color: HUE.sky, modes: [EASY, HARD] },
  {
    key: 'slide',
    emoji: '🧩',
    title: 'Sliding puzzle',
    color: HUE.slate,
    modes: [
      { label: '3 × 3', value: '3' },
      { label: '4 × 4', value: '4' },
    ],
  },
  {
    key: 'chess',
    emoji: '♞',
    title: 'Chess',
    color: HUE.ink,
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  {
    key: 'checkers',
    emoji: '👑',
    title: 'Checkers',
    color: HUE.rust,
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  {
    key: 'reversi',
    emoji: '⚫',
    title: 'Reversi',
    color: HUE.basil,
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  {
    key: 'dots',
    emoji: '✏️',
    title: 'Dots & Boxes',
    color: HUE.tomato,
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
    extras: [
      {
        key: 'size',
        label: 'Size:',
        options: [
          { label: 'Small', value: '3' },
          { label: 'Medium', value: '4' },
          { label: 'Big', value: '5' },
        ],
      },
    ],
  },
  {
    key: 'snakes',
    emoji: '🐍',
    title: 'Snakes & Ladders',
    color: HUE.basil,
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  {
    key: 'mancala',
    emoji: '🥜',
    title: 'Mancala',
    color: HUE.wood,
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  { key: 'battleship', emoji: '🚢', title: 'Battleship', color: HUE.navy, modes: [COMPUTER] },
  { key: 'g2048', emoji: '💯', title: '2048', color: '#EDC22E', modes: [JUST_PLAY] },
  {
    key: 'find',
    emoji: '🔍',
    title: 'Find it!',
    color: HUE.plum,
    modes: [EASY, HARD],
    extras: [
      {
        key: 'theme',
        options: [
          { label: 'Animals', value: 'animals' },
          { label: 'Food', value: 'food' },
          { label: 'Things', value: 'things' },
        ],
      },
    ],
  },
  { key: 'race', emoji: '🏁', title: 'Breakfast race', color: HUE.tomato, modes: [] },
  {
    key: 'spell',
    emoji: '🐝',
    title: 'Spelling',
    color: HUE.basil,
    tab: 'learn',
    modes: [
      { label: 'Short words', value: '0' },
      { label: 'Longer', value: '1' },
      { label: 'Long', value: '2' },
    ],
    extras: [
      {
        key: 'listen',
        options: [
          { label: '👂 Listen', value: 'yes' },
          { label: '👀 Picture', value: 'no' },
        ],
      },
      {
        key: 'keys',
        options: [
          { label: '🔤 Letter tiles', value: 'tiles' },
          { label: '⌨️ Keyboard', value: 'kb' },
        ],
      },
    ],
  },
  {
    key: 'rhymematch',
    emoji: '🃏',
    title: 'Rhyme match',
    color: HUE.fuchsia,
    tab: 'learn',
    group: 'reading',
    modes: [
      { label: '12 cards', value: '6' },
      { label: '16 cards', value: '8' },
    ],
  },
  {
    key: 'sudoku',
    emoji: '🔲',
    title: 'Sudoku',
    color: HUE.sky,
    modes: [
      { label: '4 × 4', value: '4' },
      { label: '6 × 6', value: '6' },
      { label: '9 × 9', value: '9' },
    ],
    extras: [
      {
        key: 'look',
        label: 'Show:',
        options: [
          { label: '🍎 Pictures', value: 'pics' },
          { label: '🔢 Numbers', value: 'nums' },
        ],
      },
    ],
  },
  {
    key: 'wordsearch',
    emoji: '🔎',
    title: 'Word search',
    color: HUE.plum,
    tab: 'learn',
    modes: [EASY, MEDIUM, HARD],
  },
  {
    key: 'crossword',
    emoji: '📝',
    title: 'Picture crossword',
    color: HUE.basil,
    tab: 'learn',
    modes: [
      { label: '🙂 3 words', value: 'easy' },
      { label: '🤔 5 words', value: 'medium' },
    ],
  },
  { key: 'tangram', emoji: '🔺', title: 'Tangrams', color: HUE.tomato, modes: [EASY, MEDIUM, HARD] },
  { key: 'pattern', emoji: '🔶', title: 'Build a picture', color: HUE.mustard, modes: [EASY, MEDIUM, HARD] },
  { key: 'code', emoji: '🤖', title: 'Robot code', color: HUE.slate, modes: [EASY, MEDIUM, HARD] },
  { key: 'mines', emoji: '💣', title: 'Minesweeper', color: HUE.danger, modes: [EASY, MEDIUM, HARD] },
  {
    key: 'nonogram',
    emoji: '🖼️',
    title: 'Picture logic',
    color: HUE.ink,
    modes: [
      { label: '5 × 5', value: '5' },
      { label: '10 × 10', value: '10' },
    ],
  },
];

/** The games that the play shell opens. */
export const PLAY_GAMES: readonly PlayGame[] = GAMES.map((game) => ({
  ...game,
  help: PLAY_HELP[game.key],
}));

export const playGame = (key: string | undefined) => PLAY_GAMES.find((game) => game.key === key);
