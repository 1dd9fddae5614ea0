/*
 * Lets grown-ups add rewards, and lets people buy one with tokens or pick one as their goal. Each
 * household has its own bin of rewards; buying and goals look a reward up by id among the live
 * ones, and a purchase is an ordinary ledger change.
 */
import type { Reward } from '@/features/bank/account/records';
import { withEmoji } from '@/foundation/words';
import { Bin } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, needText } from '../../core/refuse';
import { post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { needOwner, needSpender, needWhole } from './checks';
import { movesOf, transact } from './ledger';
import { accountOf } from './rules';

const STARTERS: Reward[] = [
  { id: 'pick-dinner', title: 'Pick dinner', emoji: '🍕', cost: 10 },
  { id: 'ice-cream', title: 'Ice cream', emoji: '🍦', cost: 15 },
  { id: 'stay-up', title: 'Stay up 30 minutes', emoji: '🌙', cost: 25 },
];

const SLEEPOVER: Reward = { id: 'sleepover', title: 'Sleepover', emoji: '⛺', cost: 60 };

export const rewardsOf = perHousehold(
  (household) => new Bin([...STARTERS, ...(household.isDemo ? [SLEEPOVER] : [])]),
);

/**
 * Compared by identity: `rewardsOf` hands over the very objects in `STARTERS`, so a copy with the
 * same id does not count.
 */
export const isStarterReward = (reward: Reward) => STARTERS.includes(reward);

export const rewardRoutes = [
  post('/v1/rewards', (call) => {
    needGrownup(call);
    const { title, emoji = '', cost } = call.body<Reward>();
    // The id is made here, whatever the body says. A cost of at least 1 means that buying takes
    // tokens and cannot add them.
    rewardsOf(call.household).add({
      id: newId('reward'),
      title: needText(title, 'Say what the reward is.'),
      emoji,
      cost: needWhole(cost, 1, 10_000, 'The cost'),
    });
  }),

  post('/v1/rewards/:id/buy', (call) => {
    const { id } = needSpender(call);
    const reward = find(rewardsOf(call.household).live, call.params.id, 'reward');
    transact(call, { kind: 'reward', note: withEmoji(reward), moves: movesOf(id, { token: -reward.cost }) });
  }),

  post('/v1/bank/goal', (call) => {
    const account = accountOf(call.household, needOwner(call).id);
    const { rewardId } = call.body<{ rewardId: string | null }>();
    // Without an id the goal is cleared; otherwise the id has to belong to a live reward.
    account.goalId = rewardId ? find(rewardsOf(call.household).live, rewardId, 'reward').id : null;
  }),
];
