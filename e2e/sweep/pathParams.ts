import { LEARN_GAMES } from '@/kits/games/catalogue/learn';
import { PLAY_GAMES } from '@/kits/games/catalogue/play';
import { SAMPLES } from '../../dev-server/routes/games/families/samples';

/**
 * Real values for each route with a parameter in its path: ids of the demo family, and every game by its key.
 * A route that is missing here fails the sweep.
 */
export const PATH_PARAMS: Record<string, readonly string[]> = {
  '/games/learn/[game]': LEARN_GAMES.map(({ key }) => key),
  '/dinner/recipes/[id]': ['lasagna', 'fish-sticks'],
  '/games/families/[id]': SAMPLES.map(({ id }) => id),
  '/games/play/[game]': PLAY_GAMES.map(({ key }) => key),
};
