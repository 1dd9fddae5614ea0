import { expect, test } from 'vitest';
import type { AnswerResult, LearnQuestion } from '@/features/games/learn/records';
import { seeded } from '@/foundation/random';
import { IVY, MOM, NORA, THEO } from '../../../demo';
import { createStandIn } from '../../../standIn';
import { ledgerOf } from '../../bank/ledger';
import { diceOf } from './dice';
import { isRight, spellWithTiles } from './problem';
import { learningOf, LOCK_MS, openTurn } from './rounds';

const LEARN = '/v1/games/learn';

async function playing(game: string, players: string[], server = createStandIn()) {
  const { post } = server.as(MOM);
  const { roundId } = await post<{ roundId: string }>(`${LEARN}/rounds`, { game, opts: {}, players });
  const next = async () =>
    (await post<{ question: LearnQuestion }>(`${LEARN}/rounds/${roundId}/next`)).question;

  async function answer({ right = true, clientMs = 3000 } = {}) {
    const { id } = await next();
    // Looks at the newest round, so a helper works only while its round is the last one started.
    // Calling `next` first matters too: a question that was not handed out can't be answered.
    const correct = openTurn(learningOf(server.demo).rounds.at(-1))?.problem.answer ?? 0;
    // A wrong pick is 1 when the right one is 0, and 0 otherwise, so it never hits the right
    // choice.
    const send = () =>
      post<AnswerResult>(`${LEARN}/questions/${id}/answer`, {
        pick: right ? correct : Number(!correct),
        clientMs,
      });
    return { ...(await send()), again: send };
  }

  async function finish(options?: Parameters<typeof answer>[0]) {
    let result = await answer(options);
    while (!result.done) result = await answer(options);
    return result.summary;
  }

  return { server, next, answer, finish, balance: () => ledgerOf(server.demo).balance(NORA.id, 'brain') };
}

test('players take turns, and a question takes one answer', async () => {
  const { next, answer, finish, balance } = await playing('counting', [NORA.id, THEO.id]);
  const before = balance();
  await expect((await answer()).again()).rejects.toMatchObject({ status: 400 });
  expect(balance()).toBe(before + 1);
  expect(await next()).toMatchObject({ personId: THEO.id, n: 2, total: 10, reader: true });
  await answer({ right: false });
  // Turns alternate over ten questions, so each player has five, and THEO got his first one wrong.
  expect(await finish()).toEqual([
    { person_id: NORA.id, right: 5, asked: 5, earned: 5 },
    { person_id: THEO.id, right: 4, asked: 5, earned: 4 },
  ]);
});

test('a kid who can’t read is refused until the question can have been heard', async () => {
  const { server, answer } = await playing('counting', [IVY.id]);
  await expect(answer()).rejects.toMatchObject({ status: 409 });
  // The refusal left the question open, and asking for it again keeps its first time, so moving
  // the clock by LOCK_MS is enough.
  server.clock.advance(LOCK_MS);
  expect(await answer()).toMatchObject({ right: true });
});

test('rushing is warned once, then counts strikes, costs the penalty and ends the day’s pay', async () => {
  const { answer, balance } = await playing('counting', [NORA.id]);
  const before = balance();
  const strikes = [];
  for (let i = 0; i < 5; i++) strikes.push((await answer({ clientMs: 100 })).strike);
  expect(strikes.map((strike) => strike && [strike.strikes, strike.lost])).toEqual([
    undefined,
    [1, 0],
    [2, 0],
    [3, 2],
    [4, 0],
  ]);
  expect(await answer()).toMatchObject({ right: true, rushed: false, today: { locked: true, brain: 0 } });
  // The last answer was right but paid nothing, so the balance is down by the penalty of 2 alone.
  expect(balance()).toBe(before - 2);
});

test('a race adds five seconds for a wrong answer, and only a race run alone sets a best', async () => {
  const together = await playing('factrace', [THEO.id, NORA.id]);
  expect(await together.finish({ clientMs: 100 })).toMatchObject([
    { ms: 1000, best: 47_200, newBest: false },
    { asked: 10 },
  ]);
  const alone = await playing('factrace', [THEO.id], together.server);
  // Ten answers of 100 ms make 1000, and this wrong one adds 5000, hence the 6000 below.
  await alone.answer({ right: false, clientMs: 100 });
  expect(await alone.finish({ clientMs: 100 })).toMatchObject([{ ms: 6000, best: 47_200, newBest: true }]);
  const again = await playing('factrace', [THEO.id], together.server);
  expect(await again.finish()).toMatchObject([{ ms: 30_000, best: 6000, newBest: false }]);
});

test('either of two like tiles will do, but not one of them twice', () => {
  const problem = spellWithTiles(diceOf(seeded(1)), [], 'bee', []);
  const [b, e1, e2] = String(problem.answer);
  const accepted = (digits: string) => isRight(problem, { value: Number(digits) });
  // In order: the code as dealt, the two like tiles swapped, one of them used twice, and the
  // letters spelling “ebe”.
  expect([`${b}${e1}${e2}`, `${b}${e2}${e1}`, `${b}${e1}${e1}`, `${e1}${b}${e2}`].map(accepted)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
