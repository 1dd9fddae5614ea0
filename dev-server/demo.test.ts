import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import { chipsFor } from '@/features/home/chips/chipsFor';
import { tilesFor } from '@/features/home/tiles/tileOrder';
import type { HomeToday } from '@/features/home/today/records';
import type { MeRecord } from '@/foundation/session/records';
import { MOM } from './demo';
import { createStandIn } from './standIn';

function hasScreen(route = ''): boolean {
  const file = `src/screens${route.replace(/\?.*/, '')}`;
  return existsSync(`${file}.tsx`) || existsSync(`${file}/index.tsx`);
}

test('every tile and chip on the demo family’s home screen leads to a screen', async () => {
  const server = createStandIn();
  const me = await server.as(MOM).get<MeRecord>('/v1/me');
  const today = await server.as(MOM).get<HomeToday>('/v1/home/today');
  const { cal, small } = chipsFor(today, me, [], server.demo.now(), []);

  const routes = [
    ...tilesFor(me, false).map(({ route }) => route),
    ...[...cal, ...small].map(({ go }) => go),
  ];
  expect(routes).toContain('/garden');
  expect(routes.filter((route) => !hasScreen(route))).toEqual([]);
});
