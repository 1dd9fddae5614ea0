import { signIn } from '@/foundation/server/api';

export const acceptInvite = (body: { code: string; email: string; password: string }) =>
  signIn('/v1/auth/accept-invite', body);
