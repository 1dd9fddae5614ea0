import type { ReactNode } from 'react';
import { useMe } from '@/foundation/session/useMe';
import { NotForYou } from '@/foundation/ui/NothingNow';
import { Screen } from '@/foundation/ui/Screen';
import { OnYourPhone } from '../kit/OnYourPhone';
import { awayFromOwnPhone } from '../kit/ownPhone';

interface Props {
  title: string;
  /** The text shown to anybody who is not a grown-up. */
  refusal: string;
  /** The task, as the start of a sentence. */
  what: string;
  children: ReactNode;
}

/** Shows its cards only to a grown-up on their own phone. */
export function PersonalScreen({ title, refusal, what, children }: Props) {
  const me = useMe();
  const forGrownup = awayFromOwnPhone(me) ? <OnYourPhone what={what} /> : children;
  return <Screen title={title}>{me.role === 'grownup' ? forGrownup : <NotForYou words={refusal} />}</Screen>;
}
