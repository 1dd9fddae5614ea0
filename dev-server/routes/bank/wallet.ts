import type { TradeAnswer } from '@/features/bank/account/records';
import { tradeValue } from '@/features/bank/account/sums';
import type { CurrencyCode } from '@/kits/money/records';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { find, needOneOf, needText, refuse } from '../../core/refuse';
import { post, type Call } from '../../core/route';
import { needApproval, needOwner, needSpender, needWhole } from './checks';
import { ledgerOf, movesOf, needFunds, transact } from './ledger';
import { opposite } from './ledgerBook';
import { accountOf, bankOf, ownersOf } from './rules';

const MOST_AT_ONCE = 100_000;

export function isOutDay(household: Household): boolean {
  const { outDay } = bankOf(household).settings.save;
  return outDay === 0 || outDay === household.local().weekday;
}

function giveOrTake(call: Call, currency: CurrencyCode): void {
  needGrownup(call);
  const body = call.body<{ amount: number; note: string }>();
  const amount = needWhole(body.amount, -1000, 1000, 'The amount') || refuse(400, 'Give or take at least 1.');
  const note =
    amount < 0 ? needText(body.note, 'Taking needs a reason.') : body.note?.trim() || 'From a grown-up';
  transact(call, { kind: 'adjust', note, moves: movesOf(needOwner(call).id, { [currency]: amount }) });
}

export const walletRoutes = [
  post('/v1/bank/trade', (call): TradeAnswer => {
    const { id } = needSpender(call);
    const { ore, count } = call.body<{ ore: string; count: number }>();
    const { ores } = bankOf(call.household).settings;
    const tier = ores.find(({ key }) => key === ore) ?? refuse(400, 'Pick an ore.');
    const tokens = tradeValue(tier, needWhole(count, 1, MOST_AT_ONCE, 'The count'));
    if (!tokens) refuse(400, 'That isn’t enough to trade yet.');
    const used = Math.ceil((tokens * tier.ore) / tier.tokens);
    transact(call, {
      kind: 'trade',
      note: `Traded ${tier.name}`,
      moves: movesOf(id, { [tier.key]: -used, token: tokens }),
    });
    return { used, tokens };
  }),

  post('/v1/bank/gift', (call) => {
    const giver = needSpender(call);
    const body = call.body<{ to: string; amount: number }>();
    const others = ownersOf(call.household).filter((owner) => owner !== giver);
    const receiver = find(others, body.to, 'person');
    const amount = needWhole(body.amount, 1, MOST_AT_ONCE, 'The amount');
    const moves = [
      { personId: giver.id, currency: 'token', amount: -amount },
      { personId: receiver.id, currency: 'token', amount, note: `Gift from ${giver.name}` },
    ];
    transact(call, { kind: 'gift', note: `Gift to ${receiver.name}`, moves });
  }),

  post('/v1/ledger/adjust', (call) => giveOrTake(call, 'token')),

  post('/v1/bank/give', (call) => {
    const currencies = ['save', ...bankOf(call.household).settings.ores.map(({ key }) => key)];
    giveOrTake(
      call,
      needOneOf(call.body<{ currency: string }>().currency, currencies, 'Pick an ore or savings.'),
    );
  }),

  post('/v1/bank/save', (call) => {
    const { id } = needSpender(call);
    const body = call.body<{ dir: string; amount: number }>();
    const amount = needWhole(body.amount, 1, MOST_AT_ONCE, 'The amount');
    const moves = movesOf(id, { token: -amount, save: amount });
    if (needOneOf(body.dir, ['in', 'out'], 'In or out?') === 'in') {
      return transact(call, { kind: 'save', note: 'Into savings', moves });
    }
    if (!isOutDay(call.household)) needApproval(call, 'Today that needs a grown-up’s OK.');
    transact(call, { kind: 'save', note: 'Out of savings', moves: opposite(moves) });
  }),

  post('/v1/bank/save-pct', (call) => {
    const account = accountOf(call.household, needSpender(call).id);
    account.savePct = needWhole(call.body<{ pct: number }>().pct, 0, 100, 'The share');
  }),

  post('/v1/bank/undo', (call) => {
    const grownup = needGrownup(call);
    const ledger = ledgerOf(call.household);
    const { change } = find(ledger.rowsOf(needOwner(call).id), call.body<{ line: number }>().line, 'line');
    const { kind, note, moves, mins } = change.undid ?? change;
    if (kind === 'chore') refuse(400, 'Untick the chore on the chores screen.');
    if (change.undone) refuse(409, 'That was undone already.');
    if (change.undid) {
      transact(call, { kind, note, moves, mins });
      change.undone = true;
    } else {
      needFunds(call.household, opposite(moves));
      ledger.reverse(change, call.now, grownup.name);
    }
    return { redo: !!change.undid };
  }),
];
