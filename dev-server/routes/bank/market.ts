/*
 * Prices a few made-up stocks for each household and lets people trade them for tokens. A price
 * moves once a day by a hash of the stock and the date, so no randomness is involved; `stocksOf`
 * brings the prices up to today when the board is read or a trade is made. Shares are a ledger
 * currency of their own, so a trade is one ledger change.
 */
import { createHash } from 'node:crypto';
import { costOf, MOST_SHARES, proceedsOf } from '@/features/bank/market/prices';
import type { MarketBoard, MarketStock } from '@/features/bank/market/records';
import { SHARES_PREFIX } from '@/kits/money/records';
import { plusDays } from '@/foundation/clock/familyTime';
import { plural } from '@/foundation/words';
import type { Household } from '../../core/household';
import { needOneOf, refuse } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { needOwner, needSpender, needWhole } from './checks';
import { ledgerOf, movesOf, transact } from './ledger';
import { bankOf } from './rules';

const DAYS_SHOWN = 14;

const STOCKS = [
  {
    sym: 'LEMN',
    name: 'Lemonade Stand',
    emoji: '🍋',
    about: 'Sells cold lemonade at the park',
    up: 'The sun was out and everybody was thirsty!',
    down: 'It rained, so the park was empty',
  },
  {
    sym: 'BOTS',
    name: 'Tidy Robots',
    emoji: '🤖',
    about: 'Builds robots that pick up socks',
    up: 'A new robot can match the pairs, too!',
    down: 'A robot tidied away the cat’s dinner',
  },
  {
    sym: 'KITE',
    name: 'Kite Works',
    emoji: '🪁',
    about: 'Makes kites in every shape',
    up: 'A windy week is on its way',
    down: 'There wasn’t a breath of wind',
  },
];

/** From −1 to 1, and always the same for a stock and a day. */
function swing(sym: string, day: string): number {
  // Two bytes of the hash, read as a signed number: −32768 gives −1, and 32767 gives just under 1.
  return createHash('sha256').update(`${sym} ${day}`).digest().readInt16BE() / 2 ** 15;
}

/**
 * Starting 14 days back fills the chart on the first view: 14 moves make 15 prices, and the start
 * price drops off. The arrays in `cents` are matched to `STOCKS` by position.
 */
const pricesOf = perHousehold((household) => ({
  through: household.today(-DAYS_SHOWN),
  cents: STOCKS.map(() => [bankOf(household).settings.market.start * 100]),
}));

function stocksOf(household: Household, personId: string): MarketStock[] {
  const { marketOn, settings } = bankOf(household);
  if (!marketOn) refuse(403, 'The market is closed.');
  const prices = pricesOf(household);
  while (prices.through < household.today()) {
    prices.through = plusDays(prices.through, 1);
    prices.cents = STOCKS.map(({ sym }, i) => {
      const history = prices.cents[i] ?? [];
      const last = history.at(-1) ?? 0;
      // At 1000 cents, a swing of 0.5 and a `maxMove` of 8 add 40. Cutting towards zero keeps
      // prices in whole cents, and with such a limit no fall can take the whole price, which
      // `change` later divides by.
      const move = Math.trunc((last * swing(sym, prices.through) * settings.market.maxMove) / 100);
      return [...history, last + move].slice(-DAYS_SHOWN);
    });
  }
  return STOCKS.map(({ up, down, ...stock }, i) => {
    const history = prices.cents[i] ?? [];
    // From 1000 to 1040 the change is 4, in percent to one decimal. A lone price is compared with
    // itself and gives 0.
    const [before = 1, cents = before] = history.slice(-2);
    const change = Math.round(((cents - before) / before) * 1000) / 10;
    return {
      ...stock,
      cents,
      change,
      why: change === 0 ? 'It was a quiet day' : change > 0 ? up : down,
      history: history.map((price) => ({ cents: price })),
      shares: ledgerOf(household).balance(personId, SHARES_PREFIX + stock.sym),
    };
  });
}

export const marketRoutes = [
  get('/v1/market/:id', (call): MarketBoard => {
    const { household } = call;
    const { id } = needOwner(call, call.params.id);
    const { maxMove } = bankOf(household).settings.market;
    return { maxMove, tokens: ledgerOf(household).balance(id), stocks: stocksOf(household, id) };
  }),

  post('/v1/market/trade', (call) => {
    const { id } = needSpender(call);
    const body = call.body<{ sym: string; side: string; shares: number }>();
    const stock =
      stocksOf(call.household, id).find(({ sym }) => sym === body.sym) ??
      refuse(404, 'There’s no such stock.');
    const shares = needWhole(body.shares, 1, MOST_SHARES, 'The shares');
    const buying = needOneOf(body.side, ['buy', 'sell'], 'Buy or sell?') === 'buy';
    // Both sides go into one change, so undoing it takes back both, and `needFunds` refuses a
    // buyer without the tokens as well as a seller without the shares.
    transact(call, {
      kind: 'stock',
      note: `${buying ? 'Bought' : 'Sold'} ${plural(shares, 'share', 'shares')} of ${stock.name}`,
      moves: movesOf(id, {
        token: buying ? -costOf(stock.cents, shares) : proceedsOf(stock.cents, shares),
        [SHARES_PREFIX + stock.sym]: buying ? shares : -shares,
      }),
    });
  }),
];
