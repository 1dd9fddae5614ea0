import { PLAY_HELP } from './playHelp';
import type { GameMode, PlayGameDef } from './records';

export type PlayKey = keyof typeof PLAY_HELP;

const COMPUTER: GameMode = { label: '🤖 Computer', value: 'cpu' };
const TWO_PLAYERS: GameMode = { label: '👫 2 players', value: '2p', two: true };
const UP_TO_FOUR: GameMode = { label: '👫 2–4 players', value: 'group', two: true, max: 4 };
const JUST_PLAY: GameMode = { label: 'Play', value: '' };
const EASY = { label: '🙂 Easy', value: 'easy' };
const MEDIUM = { label: '🤔 Medium', value: 'medium' };
const HARD = { label: '🔥 Hard', value: 'hard' };

const GAMES: (Omit<PlayGameDef, 'help'> & { key: PlayKey })[] = [
  {
    key: 'ttt',
    emoji: '⭕',
    title: 'Tic-tac-toe',
    color: '#3A7CA5',
    modes: [{ label: '🤖 Easy', value: 'easy' }, { label: '🤖 Hard', value: 'hard' }, TWO_PLAYERS],
  },
  { key: 'c4', emoji: '🔴', title: 'Connect Four', color: '#D99A1E', modes: [COMPUTER, TWO_PLAYERS] },
  {
    key: 'memory',
    emoji: '🃏',
    title: 'Memory match',
    color: '#7A3B69',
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
    color: '#E4572E',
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
    color: '#1E5F8C',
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
    color: '#D946EF',
    tag: '👫 2–6 players · on the Draw board',
    modes: [{ label: '👫 2–6 players', value: 'group', two: true, max: 6 }],
  },
  { key: 'simon', emoji: '🟢', title: 'Simon', color: '#2E7D4F', modes: [JUST_PLAY] },
  {
    key: 'maze',
    emoji: '🐭',
    title: 'Mazes',
    color: '#D99A1E',
    modes: [
      { label: 'Small', value: '6' },
      { label: 'Medium', value: '8' },
      { label: 'Big', value: '12' },
    ],
  },
  { key: 'diff', emoji: '👀', title: 'Spot the difference', color: '#3A7CA5', modes: [EASY, HARD] },
  {
    key: 'slide',
    emoji: '🧩',
    title: 'Sliding puzzle',
    color: '#4F6D7A',
    modes: [
      { label: '3 × 3', value: '3' },
      { label: '4 × 4', value: '4' },
    ],
  },
  {
    key: 'chess',
    emoji: '♞',
    title: 'Chess',
    color: '#2B2118',
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  {
    key: 'checkers',
    emoji: '👑',
    title: 'Checkers',
    color: '#C0431D',
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  {
    key: 'reversi',
    emoji: '⚫',
    title: 'Reversi',
    color: '#2E7D4F',
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  {
    key: 'dots',
    emoji: '✏️',
    title: 'Dots & Boxes',
    color: '#E4572E',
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
    color: '#2E7D4F',
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  {
    key: 'mancala',
    emoji: '🥜',
    title: 'Mancala',
    color: '#8B5A2B',
    tag: '🤖 or 👫 2 players',
    modes: [COMPUTER, TWO_PLAYERS],
  },
  { key: 'battleship', emoji: '🚢', title: 'Battleship', color: '#1E5F8C', modes: [COMPUTER] },
  { key: 'g2048', emoji: '💯', title: '2048', color: '#EDC22E', modes: [JUST_PLAY] },
  {
    key: 'find',
    emoji: '🔍',
    title: 'Find it!',
    color: '#7A3B69',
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
  { key: 'race', emoji: '🏁', title: 'Breakfast race', color: '#E4572E', modes: [] },
  {
    key: 'spell',
    emoji: '🐝',
    title: 'Spelling',
    color: '#2E7D4F',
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
    color: '#D946EF',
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
    color: '#3A7CA5',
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
    color: '#7A3B69',
    tab: 'learn',
    modes: [EASY, MEDIUM, HARD],
  },
  {
    key: 'crossword',
    emoji: '📝',
    title: 'Picture crossword',
    color: '#2E7D4F',
    tab: 'learn',
    modes: [
      { label: '🙂 3 words', value: 'easy' },
      { label: '🤔 5 words', value: 'medium' },
    ],
  },
  { key: 'tangram', emoji: '🔺', title: 'Tangrams', color: '#E4572E', modes: [EASY, MEDIUM, HARD] },
  { key: 'pattern', emoji: '🔶', title: 'Build a picture', color: '#D99A1E', modes: [EASY, MEDIUM, HARD] },
  { key: 'code', emoji: '🤖', title: 'Robot code', color: '#4F6D7A', modes: [EASY, MEDIUM, HARD] },
  { key: 'mines', emoji: '💣', title: 'Minesweeper', color: '#C0392B', modes: [EASY, MEDIUM, HARD] },
  {
    key: 'nonogram',
    emoji: '🖼️',
    title: 'Picture logic',
    color: '#2B2118',
    modes: [
      { label: '5 × 5', value: '5' },
      { label: '10 × 10', value: '10' },
    ],
  },
];

/** The games that the play shell opens. */
export const PLAY_GAMES: readonly PlayGameDef[] = GAMES.map((game) => ({
  ...game,
  help: PLAY_HELP[game.key],
}));

export const playGame = (key: string | undefined) => PLAY_GAMES.find((game) => game.key === key);
