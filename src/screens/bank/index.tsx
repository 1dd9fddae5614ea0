import { BankWho } from '@/features/bank/account/BankWho';
import { GrownupBank } from '@/features/bank/account/GrownupBank';
import { KidBank } from '@/features/bank/account/KidBank';
import { useMe } from '@/foundation/session/useMe';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function Bank() {
  useTheme();
  const { role, me } = useMe();
  const { kid, tab } = useParams<'kid' | 'tab'>();
  const start = tab === 'computer' ? 'computer' : 'wallet';

  if (role === 'grownup') return <GrownupBank first={kid} start={start} />;
  if (role === 'kid' && me) return <KidBank key={me.id} kidId={me.id} start={start} />;
  return <BankWho />;
}
