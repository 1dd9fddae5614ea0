import { t } from '@/foundation/language/t';
import { openAdminHere } from '@/foundation/pins/openAdminHere';
import { hasGrownupToken, hasKidToken } from '@/foundation/server/api';
import type { MeRecord } from '@/foundation/session/records';
import { sessionActions } from '@/foundation/session/session';
import { SmallBtn } from '../kit/SmallBtn';

/** Not on a kitchen screen, whose turns end by their own button. The root layout then opens the welcome. */
export function SignOutBtn({ me }: { me: MeRecord }) {
  if (me.role === 'device' || hasKidToken() || hasGrownupToken()) return null;
  return <SmallBtn label={t('Sign out')} onPress={sessionActions.signOut} />;
}

/** For everybody but a kid on their own phone, where no grown-up could say OK. */
export function AdminBtn({ me }: { me: MeRecord }) {
  if (me.role === 'kid' && !me.shared) return null;
  return <SmallBtn label={`⚙ ${t('Admin')}`} onPress={() => openAdminHere(me.role === 'grownup')} />;
}
