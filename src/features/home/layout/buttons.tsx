import { t } from '@/foundation/language/t';
import { openAdminHere } from '@/foundation/pins/openAdminHere';
import { unsentText } from '@/foundation/offline/unsent';
import type { MeRecord } from '@/foundation/session/records';
import { sessionActions } from '@/foundation/session/session';
import { ask } from '@/foundation/ui/overlay/ask';
import { SmallBtn } from '../kit/SmallBtn';

/** Asks first when a stray tap would cost something. */
async function signOut({ role }: MeRecord) {
  const wayBack = t('Without a password of your own, only a grown-up can let you back in.');
  const message = [role === 'kid' && wayBack, unsentText()].filter(Boolean).join(' ');
  const yes = t('Sign out');
  if (!message || (await ask(t('Sign out?'), { message, danger: yes }))) await sessionActions.signOut();
}

/**
 * Never on a kitchen screen, which one tap would unpair. After sign-out the root layout opens the welcome screen.
 */
export function SignOutBtn({ me }: { me: MeRecord }) {
  if (me.shared || me.role === 'device') return null;
  return <SmallBtn label={t('Sign out')} onPress={() => signOut(me)} />;
}

/** Hidden on a kid's own phone, where no grown-up could say OK. */
export function AdminBtn({ me }: { me: MeRecord }) {
  if (me.role === 'kid' && !me.shared) return null;
  return <SmallBtn label={`⚙ ${t('Admin')}`} onPress={() => openAdminHere(me.role === 'grownup')} />;
}
