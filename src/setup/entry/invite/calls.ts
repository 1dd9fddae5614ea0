import { createAccount } from '../calls';

export const acceptInvite = (body: { code: string; email: string; password: string }) =>
  createAccount('/v1/auth/accept-invite', body);
