import { dayRule } from '@/foundation/offline/dayRule';
import type { OfflineRule } from '@/foundation/offline/rule';
import type { GamesInfo } from '../records';

export const GAMES = '/v1/games';

export const GAMES_DAY = dayRule<GamesInfo>(GAMES, ({ today }) => ({
  today: today && { ...today, brain: 0, iron: 0, locked: false, strikes: 0 },
}));

export const PLAY_RULES: OfflineRule[] = [
  { re: /^\/v1\/games\/play\/([^/]+)\/finish$/, label: 'Game result', fake: () => ({ later: true }) },
];
