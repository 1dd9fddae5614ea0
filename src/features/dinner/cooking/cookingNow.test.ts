import { expect, test } from 'vitest';
import { sessionActions } from '@/foundation/session/session';
import { get } from '../../../../dev-server/core/route';
import { KITCHEN } from '../../../../dev-server/demo';
import { createStandIn } from '../../../../dev-server/standIn';
import { signedInApp } from '../../../../test/app';
import { cookingNow, refreshCooking } from './cookingNow';

test('nothing is cooking after sign-out', async () => {
  const soup = get('/v1/cooking', () => ({ dishes: [{ id: 'd1', title: 'Soup', step: 1, steps: 4 }] }));
  await signedInApp(KITCHEN, createStandIn({ routes: [soup] }));
  await refreshCooking();
  expect(cookingNow()).toBe(true);
  await sessionActions.signOut();
  expect(cookingNow()).toBe(false);
});
