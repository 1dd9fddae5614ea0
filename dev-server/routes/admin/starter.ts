import { STARTER_AREAS, type StarterArea, type StarterCounts } from '@/kits/starter/records';
import type { Bin } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { needOneOf } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { choresOf } from '../bank/choreState';
import { isStarterReward, rewardsOf } from '../bank/rewards';
import { countdownsOf } from '../calendar/countdowns';
import { recipesOf } from '../dinner/recipeBook';
import { houseOf } from '../household/houseJobs';
import { listsOf } from '../household/lists';
import { storageOf } from '../household/storage';

interface Starters {
  count: number;
  /** Returns what puts them back. */
  remove(): () => void;
}

/** The rows of a bin that are still as they were given. */
function startersIn<Row>(bin: Bin<Row>, untouched: (row: Row) => unknown): Starters {
  const rows = bin.live.filter(untouched);
  return {
    count: rows.length,
    remove() {
      bin.remove(...rows);
      return () => bin.restore(...rows);
    },
  };
}

const AREAS: Record<StarterArea, (household: Household) => Starters> = {
  chores: (household) => startersIn(choresOf(household).templates, () => true),
  rewards: (household) => startersIn(rewardsOf(household), isStarterReward),
  house: (household) => startersIn(houseOf(household).jobs, (job) => job.starter),
  lists: (household) => startersIn(listsOf(household).lists, (list) => list.starter),
  recipes: (household) => startersIn(recipesOf(household), (recipe) => recipe.starter),
  countdowns: (household) => startersIn(countdownsOf(household), (countdown) => countdown.starter),
  storage: (household) => startersIn(storageOf(household).starterPlaces, () => true),
};

/** A family that has settled in has made the starter items its own, and is no longer asked about them. */
export const settlingOf = perHousehold(() => ({ settled: false }));

const startersOf = (household: Household, area: StarterArea) =>
  settlingOf(household).settled ? undefined : AREAS[area](household);

const undosOf = perHousehold(() => new Map<StarterArea, () => void>());

function needArea(call: Call): StarterArea {
  needGrownup(call);
  return needOneOf(call.body<{ area: string }>().area, STARTER_AREAS, 'That area has no starter items.');
}

export const starterRoutes = [
  get('/v1/starter', (call): StarterCounts => {
    needGrownup(call);
    const counts = STARTER_AREAS.map((area) => [area, startersOf(call.household, area)?.count ?? 0]);
    return { counts: Object.fromEntries(counts) };
  }),

  post('/v1/starter/remove', (call) => {
    const area = needArea(call);
    const starters = startersOf(call.household, area);
    if (starters?.count) undosOf(call.household).set(area, starters.remove());
    return { removed: starters?.count ?? 0 };
  }),

  post('/v1/starter/restore', (call) => {
    const area = needArea(call);
    const undos = undosOf(call.household);
    undos.get(area)?.();
    undos.delete(area);
  }),
];
