import { expect, test } from 'vitest';
import type { SignupCheck } from '@/setup/entry/signup/records';
import { solve, solves } from '@/setup/entry/signup/solve';
import { HOUR } from '../../core/clock';
import { MOM } from '../../demo';
import { createStandIn } from '../../standIn';
import { signupWorkOf } from './accounts';

test('a sign-up needs a true proof of work that is fresh and unused, and an empty trap', async () => {
  const server = createStandIn();
  signupWorkOf(server.world).bits = 8;
  const api = server.as(MOM);
  const proof = async () => {
    const check = await api.get<SignupCheck>('/v1/auth/signup-check');
    return { challenge: check.challenge, nonce: await solve(check, () => false) };
  };
  let count = 0;
  const signUp = (more: object) => {
    const form = {
      householdName: 'New',
      name: 'N',
      email: `${++count}@example.com`,
      password: 'twelve chars',
    };
    return api.post('/v1/auth/signup', { ...form, ...more });
  };

  const [good, stale, trapped, { challenge }] = await Promise.all([proof(), proof(), proof(), proof()]);
  const nonce = ['a', 'b', 'c', 'd'].find((guess) => !solves(challenge, guess, 8));
  await expect(signUp({ check: good })).resolves.toHaveProperty('accessToken');
  for (const more of [
    {},
    { check: good },
    { check: { challenge, nonce } },
    { check: trapped, website: 'x' },
  ]) {
    await expect(signUp(more)).rejects.toMatchObject({ status: 400 });
  }
  server.clock.advance(HOUR);
  await expect(signUp({ check: stale })).rejects.toMatchObject({ status: 400 });
});
