import { expect, test } from 'vitest';
import { api } from '@/foundation/server/api';
import type { MeRecord } from '@/foundation/session/records';
import { MOM } from '../../../dev-server/demo';
import { signedInApp } from '../../../test/app';
import { acceptInvite } from './invite/calls';

test('an invite whose answer was lost lets its grown-up in', async () => {
  const server = await signedInApp();
  const { code } = await server.as(MOM).post<{ code: string }>('/v1/invites/grownup', { name: 'Uma' });
  const join = () => acceptInvite({ code, email: 'uma@example.com', password: 'a long enough password' });

  server.loseRequest('POST /v1/auth/accept-invite');
  await expect(join()).rejects.toMatchObject({ status: 0 });
  server.loseAnswer('POST /v1/auth/accept-invite');
  await join();
  expect((await api<MeRecord>('/v1/me')).me?.name).toBe('Uma');
});
