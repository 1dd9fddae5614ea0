import { expect, test } from 'vitest';
import type { NewTurnGame, TurnGameAnswer } from '@/features/games/families/records';
import type { AttentionAnswer } from '@/shell/chips/records';
import { HOUR } from '../../../core/clock';
import { DAD, GRANDMA, KITCHEN, MOM, NORA, NORAS_PHONE, STAFF } from '../../../demo';
import { createStandIn, type Somebody } from '../../../standIn';
import { ledgerOf } from '../../bank/ledger';
import { connectionsOf, GRANDPARENTS_LINK } from '../../media/links';
import { pointsOf } from '../scores';
import { turnSettingsOf } from './matches';

async function setUp(wanted: Partial<NewTurnGame> = {}) {
  const server = createStandIn();
  const body = { game: 'battleship', family: GRANDPARENTS_LINK, player: NORA.id, ...wanted };
  const { id } = (await server.as(MOM).post<TurnGameAnswer>('/v1/turn-games', body)).game;
  const path = `/v1/turn-games/${id}`;
  const see = async (who: Somebody, query = '') =>
    (await server.as(who).get<TurnGameAnswer>(path + query)).game;
  const act = async (who: Somebody, verb: string, json = {}) =>
    (await server.as(who).post<TurnGameAnswer>(`${path}/${verb}`, json)).game;
  const chips = async (who: Somebody) =>
    (await server.as(who).get<AttentionAnswer>('/v1/turn-games/attention')).items.map(({ text }) => text);
  return { server, see, act, chips, accept: () => act(GRANDMA, 'accept', { player: GRANDMA.id }) };
}

test('each viewer gets their own side of a game, and strangers none', async () => {
  const { server, see, act, chips, accept } = await setUp();
  expect(await chips(GRANDMA)).toEqual(['Nora invites you to Battleship']);
  await expect(act(MOM, 'accept', { player: MOM.id })).rejects.toMatchObject({ status: 403 });
  await accept();

  expect(await see(NORAS_PHONE)).toMatchObject({ yourTurn: true, viewSide: 0, canResign: true });
  expect(await see(GRANDMA, '?side=0')).toMatchObject({ yourTurn: false, ourTurn: false, viewSide: 1 });
  expect(await see(MOM, '?side=0')).toMatchObject({
    ourTurn: true,
    viewSide: null,
    view: { mine: { ship: null } },
  });
  expect(await Promise.all([NORAS_PHONE, KITCHEN, MOM].map(chips))).toEqual([
    ['Your turn: Battleship'],
    ['Nora’s turn: Battleship'],
    [],
  ]);
  await expect(act(MOM, 'move', { move: { i: 0 }, side: 0 })).rejects.toMatchObject({ status: 403 });
  await expect(see(STAFF)).rejects.toMatchObject({ status: 404 });

  turnSettingsOf(server.demo).nameShare = false;
  expect(JSON.stringify(await see(GRANDMA))).not.toMatch(/nora/i);
});

test('two kitchen screens each ask for their side', async () => {
  const { see, act } = await setUp({ family: 'home', player: 'kitchen', opponent: 'kitchen' });
  expect(await see(KITCHEN, '?side=1')).toMatchObject({ viewSide: 1, yourTurn: false });
  await expect(act(KITCHEN, 'move', { move: { i: 0 }, side: 1 })).rejects.toThrow('It’s not your turn.');
  expect(await act(KITCHEN, 'move', { move: { i: 0 } })).toMatchObject({ viewSide: 1, yourTurn: true });
  expect((await see(DAD)).viewSide).toBeNull();
});

test.each([false, true])('a win on time scores once, and pays if the family says so: %s', async (pays) => {
  const { server, see, act, accept } = await setUp({ moveHours: 24 });
  turnSettingsOf(server.demo).remotePays = pays;
  await accept();
  server.clock.advance(23 * HOUR);
  await act(NORAS_PHONE, 'move', { move: { i: 0 } });
  server.clock.advance(23 * HOUR);
  expect((await see(MOM)).status).toBe('playing');

  server.clock.advance(2 * HOUR);
  await see(GRANDMA);
  expect(await see(MOM)).toMatchObject({ status: 'done', winner: 0, result: 'time' });
  expect(pointsOf(server.demo).filter(({ game }) => game === 'battleship')).toHaveLength(1);
  expect(ledgerOf(server.demo).balance(NORA.id, 'iron')).toBe(pays ? 1 : 0);
});

test('only the other side answers a draw, and two “Play again”s make one invite', async () => {
  const { act, accept } = await setUp();
  await accept();
  await act(GRANDMA, 'draw', { action: 'offer' });
  await expect(act(GRANDMA, 'draw', { action: 'accept' })).rejects.toMatchObject({ status: 403 });
  expect(await act(NORAS_PHONE, 'draw', { action: 'accept' })).toMatchObject({
    status: 'done',
    winner: null,
  });

  const { id } = await act(GRANDMA, 'rematch');
  expect(await act(NORAS_PHONE, 'rematch')).toMatchObject({ id, invitedUs: true });
});

test('the link’s switches keep kids out, and stop a running game', async () => {
  const { server, see, accept } = await setUp();
  const [link] = connectionsOf(server.world, server.grandparents);
  Object.assign(link?.ours ?? {}, { kidsGames: false });
  await expect(accept()).rejects.toThrow('Kids can’t play');
  Object.assign(link?.ours ?? {}, { kidsGames: true });
  await accept();
  Object.assign(link?.ours ?? {}, { games: false });
  expect(await see(NORAS_PHONE)).toMatchObject({ status: 'stopped', live: false, yourTurn: false });
});
