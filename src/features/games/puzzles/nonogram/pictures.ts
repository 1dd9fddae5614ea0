export interface NonogramPicture {
  name: string;
  emoji: string;
  color: string;
  /** From the top: "#" is a coloured square and "." an empty one. */
  rows: string[];
}

const drawn = (picture: string) => picture.trim().split(/\s+/);

// Each picture can be worked out from its clues one line at a time, without a guess.

export const SMALL: readonly NonogramPicture[] = [
  {
    name: 'heart',
    emoji: '❤️',
    color: '#E4572E',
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
    color: '#C0431D',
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
    color: '#8B5A2B',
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
    color: '#3A7CA5',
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
    color: '#2E7D4F',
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
    color: '#D99A1E',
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
    color: '#3A7CA5',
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
    color: '#D99A1E',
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
    color: '#C0392B',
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
    color: '#D99A1E',
    rows: drawn(`
      .##..
      ###..
      .##..
      .####
      .###.`),
  },
];

export const BIG: readonly NonogramPicture[] = [
  {
    name: 'cat',
    emoji: '🐱',
    color: '#4F6D7A',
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
    color: '#3A7CA5',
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
    color: '#E4572E',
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
    color: '#C0431D',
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
    color: '#8B5A2B',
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
    color: '#2E7D4F',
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
    color: '#C0392B',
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
    color: '#D99A1E',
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

export const picsFor = (mode: string) => (mode === '10' ? BIG : SMALL);
