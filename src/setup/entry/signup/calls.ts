import { deviceTz } from '@/foundation/clock/familyTime';
import { api } from '@/foundation/server/api';
import { createAccount } from '../calls';
import type { Proof, SignupBody, SignupCheck, SignupForm } from './records';

export const loadSignupCheck = () => api<SignupCheck>('/v1/auth/signup-check', { timeoutMs: 10_000 });

export function signUp(form: SignupForm, check: Proof | undefined): Promise<void> {
  const body: SignupBody = { ...form, website: form.website || undefined, tz: deviceTz(), check };
  return createAccount('/v1/auth/signup', body);
}
