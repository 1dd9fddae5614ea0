import { t } from '@/foundation/language/t';
import { openAdminHere } from '@/foundation/pins/openAdminHere';
import type { MeRecord } from '@/foundation/session/records';
import { sessionActions } from '@/foundation/session/session';
import { SmallBtn } from '../kit/SmallBtn';

/**
 * Never on a kitchen screen, which one tap would unpair. After sign-out the root layout opens the welcome screen.
 */
export function SignOutBtn({ me }: { me: MeRecord }) {
  if (me.shared || me.role === 'device') return null;
  return <SmallBtn label={t('Sign out')} onPress={sessionActions.signOut} />;
}

/** Hidden on a kid's own phone, where no grown-up could say OK. */
export function AdminBtn({ me }: { me: MeRecord }) {
  if (me.role === 'kid' && !me.shared) return null;
  return <SmallBtn label={`⚙ ${t('Admin')}`} onPress={() => openAdminHere(me.role === 'grownup')} />;
}
