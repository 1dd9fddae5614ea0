/*
 * Builds the tiles of the two game menus, one for play and one for learning, by joining a few
 * hand-written tiles with entries from the game catalogues. Catalogue entries go through one
 * helper that copies their look and adds a route. The play catalogue feeds both menus, and a
 * game's tab decides in which of them it appears.
 */
import { HUE } from '@/foundation/ui/colors';
import { LEARN_GAMES } from '@/kits/games/catalogue/learn';
import { MATH1_TILE } from '@/kits/games/catalogue/math1';
import { PLAY_GAMES } from '@/kits/games/catalogue/play';
import { READING_TILE } from '@/kits/games/catalogue/reading';
import type { GameDef } from '@/kits/games/catalogue/records';

export interface GameTile {
  emoji: string;
  label: string;
  sub?: string;
  color: string;
  route: string;
  /** How many places of the menu it takes. */
  span?: number;
}

function tile(game: Pick<GameDef, 'emoji' | 'title' | 'color'>, route: string, sub?: string): GameTile {
  return { emoji: game.emoji, label: game.title, color: game.color, route, sub };
}

const FAMILIES: GameTile = {
  emoji: '👪',
  label: 'Play another family',
  sub: 'Turn by turn, with relatives or another screen',
  color: HUE.basil,
  route: '/games/families',
  span: 2,
};

const LIFE: GameTile = {
  emoji: '🏘️',
  label: 'Zozoriz Azuzor',
  sub: 'Jobs, money and real life: alone or the whole family',
  color: HUE.basil,
  route: '/games/learn/life',
  span: 2,
};

const LESSONS: GameTile[] = [
  {
    emoji: '♟️',
    label: 'Learn chess',
    sub: 'Spoken: no reading needed',
    color: HUE.ink,
    route: '/games/learn/chess',
  },
  {
    emoji: '⌨️',
    label: 'Typing',
    sub: 'Home row to numbers, falling letters, rocket race',
    color: HUE.navy,
    route: '/games/learn/typing',
  },
  tile(MATH1_TILE, '/games/learn/math1'),
  tile(READING_TILE, '/games/learn/reading', 'Rhymes, sight words, stories'),
];

export function playTiles(): GameTile[] {
  // A game without a tab counts as a play game, since only 'learn' is kept out. The group is not
  // looked at here.
  const games = PLAY_GAMES.filter(({ tab }) => tab !== 'learn');
  return [FAMILIES, ...games.map((game) => tile(game, `/games/play/${game.key}`, game.tag))];
}

/** A game with a group stands in that group's menu instead. */
export function learnTiles(withLife: boolean): GameTile[] {
  const quizzes = LEARN_GAMES.filter(({ group }) => !group);
  // These are the games that playTiles leaves out. They come from the play catalogue, so their
  // routes begin with /games/play even though they stand among the lessons.
  const wordGames = PLAY_GAMES.filter(({ tab, group }) => tab === 'learn' && !group);
  return [
    ...(withLife ? [LIFE] : []),
    ...LESSONS,
    ...quizzes.map((game) => tile(game, `/games/learn/${game.key}`)),
    ...wordGames.map((game) => tile(game, `/games/play/${game.key}`)),
  ];
}
