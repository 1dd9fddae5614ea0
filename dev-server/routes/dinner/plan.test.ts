import { expect, test } from 'vitest';
import { KITCHEN } from '../../demo';
import { createStandIn } from '../../standIn';
import { planOf, tonight } from './plan';

test('an accepted dinner is planned for today, unless something is', async () => {
  const server = createStandIn();
  const accept = (id: string) => server.as(KITCHEN).post('/v1/dinner/history', { kind: 'recipe', id });
  const planned = planOf(server.demo);
  planned.remove(...planned.live);

  await accept('pancakes');
  expect(tonight(server.demo)).toBeNull();
  await accept('tacos');
  await accept('curry');
  expect(tonight(server.demo)).toBe('Beef tacos');
});
