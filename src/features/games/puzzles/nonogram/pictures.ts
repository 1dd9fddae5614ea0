/*
 * Holds the hidden pictures as text drawings, in a five by five and a ten by ten set, and picks
 * the set for a game mode. The drawings are split into rows as the module loads. The clues aren't
 * stored here but are worked out from those rows when a round starts, so changing a drawing
 * changes its puzzle as well.
 */
import { HUE } from '@/foundation/ui/colors';

/**
 * The rows must form a square, as many characters wide as there are rows. The game takes the
 * board's size from the number of rows and finds squares by row times that size.
 */
export interface NonogramPicture {
  /**
   * Spoken and shown with an article once the puzzle is solved, so it should be a noun that can
   * take one.
   */
  name: string;
  emoji: string;
  /**
   * Fills the coloured squares once the puzzle is solved; until then they are plain ink. The
   * "Colour" button wears it from the start.
   */
  color: string;
  /** From the top: "#" is a coloured square and "." an empty one. */
  rows: string[];
}

/**
 * Trimming drops the line break and indentation around the drawing, which would otherwise give
 * empty strings at the ends. Splitting on runs of white space then removes the indentation between
 * rows, so a row can't contain spaces and an empty row must be written out in dots.
 */
const drawn = (picture: string) => picture.trim().split(/\s+/);

// Each picture can be worked out from its clues one line at a time, without a guess.

export const SMALL: readonly NonogramPicture[] = [
  {
    name: 'heart',
    emoji: '❤️',
    color: HUE.tomato,
    rows: drawn(`
      .#.#.
      #####
      #####
      .###.
      ..#..`),
  },
  {
    name: 'house',
    emoji: '🏠',
    color: HUE.rust,
    rows: drawn(`
      ..#..
      .###.
      #####
      #.#.#
      #.###`),
  },
  {
    name: 'cup',
    emoji: '☕',
    color: HUE.wood,
    rows: drawn(`
      ####.
      #####
      ####.
      ####.
      .##..`),
  },
  {
    name: 'arrow',
    emoji: '⬆️',
    color: HUE.sky,
    rows: drawn(`
      ..#..
      .###.
      #.#.#
      ..#..
      ..#..`),
  },
  {
    name: 'tree',
    emoji: '🌲',
    color: HUE.basil,
    rows: drawn(`
      ..#..
      .###.
      #####
      ..#..
      .###.`),
  },
  {
    name: 'smile',
    emoji: '🙂',
    color: HUE.mustard,
    rows: drawn(`
      #####
      #.#.#
      #####
      #...#
      #####`),
  },
  {
    name: 'boat',
    emoji: '⛵',
    color: HUE.sky,
    rows: drawn(`
      ..#..
      .##..
      ###..
      ..#..
      #####`),
  },
  {
    name: 'key',
    emoji: '🔑',
    color: HUE.mustard,
    rows: drawn(`
      ###..
      #.###
      ###.#
      .....
      .....`),
  },
  {
    name: 'mushroom',
    emoji: '🍄',
    color: HUE.danger,
    rows: drawn(`
      .###.
      #####
      #####
      .#.#.
      .###.`),
  },
  {
    name: 'duck',
    emoji: '🦆',
    color: HUE.mustard,
    rows: drawn(`
      .##..
      ###..
      .##..
      .####
      .###.`),
  },
];

/**
 * More than five rows also switches the game to the longer instruction and the board to four
 * places per row clue. The longest row clue here has three numbers, as in "##.####.##", which
 * reads 2 4 2. Empty rows are allowed: the fish has three, and each shows the clue 0.
 */
export const BIG: readonly NonogramPicture[] = [
  {
    name: 'cat',
    emoji: '🐱',
    color: HUE.slate,
    rows: drawn(`
      #........#
      ##......##
      ###....###
      ##########
      ##.####.##
      ##########
      ####..####
      .###..###.
      ..######..
      ....##....`),
  },
  {
    name: 'fish',
    emoji: '🐟',
    color: HUE.sky,
    rows: drawn(`
      ..........
      ...####...
      #.######..
      ##########
      ###.######
      ##########
      #.######..
      ...####...
      ..........
      ..........`),
  },
  {
    name: 'heart',
    emoji: '❤️',
    color: HUE.tomato,
    rows: drawn(`
      .##....##.
      ####..####
      ##########
      ##########
      ##########
      .########.
      ..######..
      ...####...
      ....##....
      ..........`),
  },
  {
    name: 'rocket',
    emoji: '🚀',
    color: HUE.rust,
    rows: drawn(`
      ....##....
      ...####...
      ...####...
      ...#..#...
      ...####...
      ...####...
      ..######..
      .########.
      .##.##.##.
      ...#..#...`),
  },
  {
    name: 'house',
    emoji: '🏠',
    color: HUE.wood,
    rows: drawn(`
      ....##....
      ...####...
      ..######..
      .########.
      ##########
      .########.
      .##.##.##.
      .##.##.##.
      .#####.##.
      .#####.##.`),
  },
  {
    name: 'tree',
    emoji: '🌲',
    color: HUE.basil,
    rows: drawn(`
      ....##....
      ...####...
      ..######..
      ....##....
      ..######..
      .########.
      ##########
      ....##....
      ....##....
      ..######..`),
  },
  {
    name: 'mushroom',
    emoji: '🍄',
    color: HUE.danger,
    rows: drawn(`
      ...####...
      .########.
      ###.##.###
      ##########
      ##.####.##
      ##########
      ...#..#...
      ...#..#...
      ...####...
      ..........`),
  },
  {
    name: 'star',
    emoji: '⭐',
    color: HUE.mustard,
    rows: drawn(`
      ....##....
      ....##....
      ...####...
      ##########
      .########.
      ..######..
      ..######..
      .###..###.
      .##....##.
      ##......##`),
  },
];

/**
 * Only the exact string "10" gives the big set, and any other mode falls back to the small one.
 */
export const picsFor = (mode: string) => (mode === '10' ? BIG : SMALL);
