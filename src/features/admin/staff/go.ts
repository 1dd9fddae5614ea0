import { router } from 'expo-router';
import { messageOf } from '@/foundation/server/errors';
import { sessionActions } from '@/foundation/session/session';
import type { Loaded } from '@/foundation/ui/hooks/useLoad';
import { goHome } from '@/foundation/ui/navigation';
import { askForSupportToken } from './calls';

export const openFamily = (id: string) => router.push({ pathname: '/staff/family', params: { id } });

/** Starts a support session and opens the family's home screen. A refusal shows on `page`, which loads again. */
export async function helpFamily(id: string, page: Pick<Loaded<unknown>, 'setError' | 'setNote' | 'reload'>) {
  page.setError('');
  page.setNote('');
  try {
    await sessionActions.startSupport(await askForSupportToken(id));
    goHome();
  } catch (failure) {
    page.setError(messageOf(failure));
    await page.reload();
  }
}
