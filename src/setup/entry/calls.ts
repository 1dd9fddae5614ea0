import { signIn } from '@/foundation/server/api';
import { ApiError } from '@/foundation/server/errors';

interface Account {
  email: string;
  password: string;
}

export const logIn = (email: string, password: string) => signIn('/v1/auth/login', { email, password });

/** Makes an account and goes into it, also when only the answer was lost: a second try would then be refused. */
export async function createAccount(path: string, account: Account): Promise<void> {
  try {
    await signIn(path, account);
  } catch (failure) {
    if (!(failure instanceof ApiError) || failure.status) throw failure;
    await logIn(account.email, account.password).catch(() => {
      throw failure;
    });
  }
}
