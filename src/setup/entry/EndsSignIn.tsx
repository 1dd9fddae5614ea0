import { useSession } from '@/foundation/session/session';
import { P } from '@/foundation/ui/text';

/** Says on somebody's own device what else its button does. `deed` begins the sentence, as in "Pairing". */
export function EndsSignIn({ deed }: { deed: string }) {
  const { me } = useSession();
  if (!me?.me || me.shared) return null;
  return <P>{`This device is signed in as ${me.me.name}. ${deed} ends that.`}</P>;
}
