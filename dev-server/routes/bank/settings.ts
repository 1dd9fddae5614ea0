import type { Allowance, BankKids } from '@/features/bank/account/records';
import type { MoneySettings, SettingsAnswer } from '@/kits/money/records';
import { DAY_MINUTES } from '@/foundation/clock/units';
import { needGrownup, needNewPin, needOwnPhone } from '../../core/guards';
import type { Household } from '../../core/household';
import { find, needOneOf, needText } from '../../core/refuse';
import { get, post } from '../../core/route';
import { needWhole } from './checks';
import { ledgerOf, payDay } from './ledger';
import { accountOf, bankOf, DEFAULTS, ownersOf } from './rules';

const ORE_KEYS = DEFAULTS.ores.map(({ key }) => key);
const DIVISORS = ['alone', 'brother', 'ore', 'start'];
/** A family may go without these rules. */
const OPTIONAL = ['learn', 'play'];
const MOST: Partial<Record<string, number>> = {
  interestPct: 100,
  savePct: 100,
  maxMove: 50,
  outDay: 7,
  days: 7,
};

/** Holds a posted value to the shape of its default, and gives only what the default has. */
function checked<Shape>(value: unknown, shape: Shape, field?: string): Shape;
function checked(value: unknown, shape: unknown, field = ''): unknown {
  if (OPTIONAL.includes(field) && value == null) return null;
  if (typeof shape === 'number')
    return needWhole(value, DIVISORS.includes(field) ? 1 : 0, MOST[field] ?? 1000, 'Each number');
  if (field === 'key') return shape;
  if (field === 'ore') return needOneOf(value, ORE_KEYS, 'Pick an ore.');
  if (field === 'emoji') return typeof value === 'string' ? value : '';
  if (typeof shape === 'string') return needText(value, 'A name can’t be empty.');
  const given: Record<string, unknown> = Object(value);
  const entries = Object.entries(Object(shape)).map(
    ([key, part]) => [key, checked(given[key], part, key)] as const,
  );
  return Array.isArray(shape) ? entries.map(([, part]) => part) : Object.fromEntries(entries);
}

function startPay(household: Household, personId: string): void {
  const ledger = ledgerOf(household);
  const midnight = household.at(household.today(), '00:00');
  const paid = ledger.rowsOf(personId).some(({ change }) => change.kind === 'pay' && change.at >= midnight);
  if (!paid) ledger.record(payDay(household, personId, household.now()));
}

export const bankSettingsRoutes = [
  get('/v1/bank/settings', ({ household }): SettingsAnswer => {
    const { settings, grownups } = bankOf(household);
    return { settings, defaults: DEFAULTS, grownups };
  }),

  post('/v1/bank/settings', (call) => {
    needGrownup(call);
    bankOf(call.household).settings = checked(call.body<MoneySettings>(), DEFAULTS);
  }),

  get('/v1/bank/kids', (call): BankKids => {
    needGrownup(call);
    const { household } = call;
    const kids = ownersOf(household).map(({ id, name, role, color }) => {
      const { token = 0, save = 0 } = ledgerOf(household).balances(id);
      const { pay, screenSchool, screenWeekend } = accountOf(household, id);
      return { id, name, role, color, tokens: token, saved: save, pay, screenSchool, screenWeekend };
    });
    return { kids, grownups: bankOf(household).grownups };
  }),

  post('/v1/bank/kids/:id', (call) => {
    needGrownup(call);
    const { id } = find(ownersOf(call.household), call.params.id, 'person');
    const body = call.body<Allowance>();
    const account = accountOf(call.household, id);
    const newPay = body.pay !== account.pay;
    Object.assign(account, {
      pay: needWhole(body.pay, 0, 1000, 'Pay'),
      screenSchool: needWhole(body.screenSchool, 0, DAY_MINUTES, 'Computer minutes'),
      screenWeekend: needWhole(body.screenWeekend, 0, DAY_MINUTES, 'Computer minutes'),
    });
    if (newPay) startPay(call.household, id);
  }),

  get('/v1/bank/grownups', ({ household }) => ({
    grownups: household.grownups.map(({ id, name, pin }) => ({ id, name, has_pin: !!pin })),
  })),

  post('/v1/bank/grownups', (call) => {
    needGrownup(call);
    bankOf(call.household).grownups = call.body<{ on: boolean }>().on === true;
  }),

  post('/v1/bank/my-pin', (call) => {
    needOwnPhone(call).pin = needNewPin(call.body<{ pin: string }>().pin);
  }),
];
