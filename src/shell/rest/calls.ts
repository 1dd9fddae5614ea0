import { post } from '@/foundation/server/api';

export const sendUnlockPin = (personId: string, pin: string) =>
  post('/v1/auth/screen-unlock', { personId, pin });
