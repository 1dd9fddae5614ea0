import type { ReactNode } from 'react';
import type { Voice } from '@/kits/games/voice/useVoice';
import type { LifeHome, LifePerson, Verb, VerbAnswer, Verbs } from '../records';
import type { LifeView } from '../rules/places';

/** Returns nothing when the verb did not go through. The player has then been told why. */
export type Act = <V extends Verb>(verb: V, body?: Verbs[V]['body']) => Promise<VerbAnswer<V> | undefined>;

/** What every place is given. */
export interface PlaceProps {
  p: LifePerson;
  home: LifeHome;
  voice: Voice;
  act: Act;
  /** Loads the player again, after something that was no verb. */
  reload: () => Promise<void>;
  /** Says what a verb did. The place's own line changes with the same answer, and does not cut this off. */
  announce: (text: string) => void;
  go: (view: LifeView) => void;
  /** The button that leads out of the place. */
  back: ReactNode;
}
