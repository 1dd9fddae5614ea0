import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import type { TokenPair } from './core/tokens';
import { DAD, KITCHEN, MOM, NORAS_PHONE } from './demo';
import { keepSignIns } from './keepSignIns';
import { listsOf } from './routes/household/lists';
import { notesOf } from './routes/household/notes';
import { createStandIn, type StandIn } from './standIn';

const refresh = (server: StandIn, { refreshToken }: TokenPair) =>
  server.fetch('/v1/auth/refresh', { method: 'POST', body: JSON.stringify({ refreshToken }) });

test('sign-ins outlive restarts, but not one that was ended, and the file holds no token', async () => {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'sign-ins-'));
  onTestFinished(() => fs.rmSync(folder, { recursive: true }));
  const file = path.join(folder, 'kept.json');
  function start() {
    const server = createStandIn();
    keepSignIns(server.world, file);
    return server;
  }

  const first = start();
  const kept = [MOM, KITCHEN, NORAS_PHONE].map(first.tokensFor);
  const ended = first.tokensFor(DAD);
  start().world.tokens.endAll(({ person }) => person?.id === DAD.id);

  const third = start();
  expect((await refresh(third, ended)).status).toBe(401);
  const holders = [];
  for (const pair of kept) {
    expect(fs.readFileSync(file, 'utf8')).not.toContain(pair.refreshToken);
    const renewed: TokenPair = await (await refresh(third, pair)).json();
    const grant = third.world.tokens.use(renewed.accessToken);
    holders.push([grant?.person?.name, grant?.device?.id]);
  }
  expect(holders).toEqual([
    ['Maya', undefined],
    [undefined, KITCHEN.id],
    ['Nora', NORAS_PHONE.id],
  ]);
});

test('seeded things have the same ids in every run, whatever is read first', () => {
  const [one, other] = [createStandIn().demo, createStandIn().demo];
  const ids = (rows: { id: string }[]) => rows.map(({ id }) => id);
  const [items, notes] = [ids(listsOf(one).items.live), ids(notesOf(one).live)];
  expect(ids(notesOf(other).live)).toEqual(notes);
  expect(ids(listsOf(other).items.live)).toEqual(items);
  expect(new Set(items).size).toBe(items.length);
});
