import { post } from '@/foundation/server/api';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { GAMES } from '@/kits/games/play/offline';
import type { GamesInfo } from '@/kits/games/records';
import type { GameScores } from './records';

/** Read again on each return from a game, which may have earned something. */
export const useGamesToday = () => useSwr<GamesInfo>(GAMES);

export const useScores = () => useSwr<GameScores>('/v1/games/scores');

/** `readers` is the whole list of kids who can read. */
export const saveReaders = (readers: string[]) => post('/v1/games/settings', { readers });
