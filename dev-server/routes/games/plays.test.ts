/*
 * Plays games through the server's own routes and checks what they pay and record. A fresh server
 * with a fixed clock is set up for each test, and play opens a game, moves that clock on and
 * finishes it, so no test has to wait.
 */
import { expect, test } from 'vitest';
import type { TypingHistory } from '@/features/games/typing/records';
import type { PlayResult, PlayReward, PlayStart } from '@/kits/games/play/records';
import { MOM, NORA, THEO } from '../../demo';
import { createStandIn } from '../../standIn';
import { ledgerOf } from '../bank/ledger';
import { SHORTEST_PLAY } from './plays';

function setUp() {
  const server = createStandIn({ now: Date.parse('2026-05-13T15:30:00-05:00') });
  const mom = server.as(MOM);
  async function play(start: PlayStart, result: PlayResult, ms = SHORTEST_PLAY) {
    const { playId } = await mom.post<{ playId: string }>('/v1/games/play', start);
    server.clock.advance(ms);
    const finish = () => mom.post<PlayReward>(`/v1/games/play/${playId}/finish`, result);
    return { reward: await finish(), finish };
  }
  return { server, mom, play };
}

test('a win pays its winner once, up to the day’s cap, unless it came too fast', async () => {
  const { server, play } = setUp();
  const start = { game: 'ttt', mode: '2p', players: [THEO.id, NORA.id] };
  const win = { result: 'win', winner: 1 } as const;
  expect((await play(start, win, 0)).reward).toEqual({ points: 0, earned: 0, tooFast: true });

  const earned = [];
  for (let i = 0; i < 6; i++) {
    const { reward, finish } = await play(start, win);
    earned.push(reward.earned);
    await expect(finish()).rejects.toMatchObject({ status: 409 });
  }
  // The first play above, finished after 0 ms, earned nothing and used up none of the cap: five
  // wins still pay 1 each and the sixth pays 0.
  expect(earned).toEqual([1, 1, 1, 1, 1, 0]);
  expect(ledgerOf(server.demo).balance(NORA.id, 'iron')).toBe(5);
});

test('a race is measured against the best before it, and then becomes the best', async () => {
  const { mom, play } = setUp();
  const typing = { keys: 20, right: 20, ms: 12_000 };
  const { reward } = await play(
    { game: 'typing', mode: 'race', players: [NORA.id] },
    { result: 'win', typing },
  );
  // Twenty right keys are 4 words of five, typed in 0.2 minutes: 20 a minute. The best is still
  // the 15 from before this run.
  expect(reward.typing).toEqual({ wpm: 20, accuracy: 1, best: 15 });
  const history = await mom.get<TypingHistory>('/v1/games/typing/history?weeks=8');
  expect(history.best[NORA.id]).toEqual({ race: 20 });
  expect(history.weeks).toContainEqual(expect.objectContaining({ week: '2026-05-11', wpm: 20, runs: 1 }));
});
