import { SHORTEST_PASSWORD, type SignupForm } from './records';

/** The first thing to mend before the form may be sent, or null. */
export function formProblem({ householdName, name, email, password }: SignupForm): string | null {
  if (!householdName.trim()) return 'Type a family name.';
  if (!name.trim()) return 'Type your name.';
  if (!email.trim()) return 'Type your email.';
  if (password.length < SHORTEST_PASSWORD) return 'The password needs 12 or more characters.';
  return null;
}
