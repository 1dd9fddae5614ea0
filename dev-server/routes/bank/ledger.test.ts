import { expect, test } from 'vitest';
import type { BankSummary } from '@/features/bank/account/records';
import type { ChoreBoard } from '@/features/bank/chores/records';
import { DAY, MINUTE } from '../../core/clock';
import { KITCHEN, MOM, NORA, THEO } from '../../demo';
import { createStandIn } from '../../standIn';
import { payInto, takeBack } from './ledger';

/** On a Wednesday afternoon. */
function family() {
  const server = createStandIn({ now: '2026-05-13T15:30:00-05:00' });
  return {
    server,
    nora: server.as(NORA),
    mom: server.as(MOM),
    summary: () => server.as(NORA).get<BankSummary>('/v1/bank/nora/summary'),
  };
}

test('chores, the bank and what is paid from elsewhere share one balance, which is the sum of its rows', async () => {
  const { server, nora, summary } = family();
  await nora.post('/v1/chores/dishwasher/done');
  await nora.post('/v1/rewards/ice-cream/buy');
  payInto(server.demo, NORA.id, 4, 'Morning routine');
  takeBack(server.demo, payInto(server.demo, NORA.id, 9, 'A race'));

  const { balances, history } = await summary();
  const { people } = await nora.get<ChoreBoard>('/v1/chores');
  const rows = history
    .filter(({ currency }) => currency === 'token')
    .reduce((sum, { amount }) => sum + amount, 0);
  // The kid starts with 42. The ice cream takes 15, the routine adds 4, the race cancels out, and
  // the dishwasher’s 2 bring it to 33.
  expect([balances.token, rows, people.find(({ id }) => id === NORA.id)?.tokens]).toEqual([33, 33, 33]);
});

test('every day pays, with a share saved, and Sunday adds interest', async () => {
  const { server, summary } = family();
  expect((await summary()).balances).toMatchObject({ token: 42, save: 30 });
  server.clock.advance(4 * DAY);
  // A pay of 5 splits into 4 tokens and 1 saved. Sunday’s interest is worked out before that day’s
  // pay: 5% of 33 is 1.65, rounded down to 1.
  expect((await summary()).balances).toMatchObject({ token: 42 + 4 * 4, save: 30 + 4 + 1 });
});

test('undoing bought minutes takes them away, and a clock stops when they run out', async () => {
  const { server, nora, mom, summary } = family();
  await nora.post('/v1/bank/screen/buy', { mins: 10 });
  await mom.post('/v1/bank/undo', { personId: NORA.id, line: (await summary()).history[0]?.id });
  await nora.post('/v1/bank/screen/start');
  server.clock.advance(50 * MINUTE);
  // The allowance on a school day is 45 minutes. Had the 10 bought minutes still counted, the
  // clock would be running at 50 with 5 left.
  expect((await summary()).screen).toMatchObject({ running: false, bought: 0, used: 45, left: 0 });
});

// The gift of 43 is one more than the 42 tokens the kid starts with.
test.each([
  [NORA, '/v1/chores/dog/done', {}, 403],
  [NORA, '/v1/chores/dog/done', { personId: THEO.id }, 403],
  [KITCHEN, '/v1/chores/mail/done', {}, 403],
  [THEO, '/v1/chores/recycling/done', {}, 400],
  [NORA, '/v1/ledger/adjust', { amount: 5 }, 403],
  [NORA, '/v1/bank/gift', { to: THEO.id, amount: 43 }, 400],
  [NORA, '/v1/bank/save', { dir: 'out', amount: 1 }, 403],
  [NORA, '/v1/bank/save', { dir: 'out', amount: 1, grownupId: MOM.id, pin: '0000' }, 403],
  [NORA, '/v1/market/trade', { sym: 'KITE', side: 'sell', shares: 1 }, 400],
])('$name may not post $1 $2', async (who, path, body, status) => {
  await expect(family().server.as(who).post(path, body)).rejects.toMatchObject({ status });
});
