import { signIn } from '@/foundation/server/api';

export const logIn = (email: string, password: string) => signIn('/v1/auth/login', { email, password });
