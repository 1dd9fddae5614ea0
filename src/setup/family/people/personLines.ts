import { dotted } from '@/foundation/words';
import type { FamilyPerson } from './records';

export function roleLine({ role, own_login, email }: FamilyPerson): string {
  const kid = own_login ? 'kid · own sign-in' : 'kid';
  return (role === 'kid' ? kid : 'grown-up') + (email ? ` · ${email}` : '');
}

/** Empty for a kid with nothing paired. */
export function pairedLine({ phones = 0, pcs = 0 }: FamilyPerson): string {
  const parts = [
    phones > 0 && (phones > 1 ? `📱 ${phones} phones paired` : '📱 Phone paired'),
    pcs > 0 && (pcs > 1 ? `💻 ${pcs} computers paired` : '💻 Computer paired'),
  ];
  return dotted(...parts);
}
