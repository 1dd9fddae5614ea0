import { t } from '@/foundation/language/t';
import { listed } from '@/foundation/words';
import { waitingLabels } from './offline';

const MOST_NAMED = 4;

/** What a sign-out would lose, in words for whoever is about to sign out. Empty when nothing waits. */
export function unsentText(): string {
  const labels = waitingLabels();
  if (labels.length === 0) return '';
  const more = labels.length - MOST_NAMED;
  const what = listed(more > 0 ? [...labels.slice(0, MOST_NAMED), t('{n} more', { n: more })] : labels);
  return t('Not sent yet, and lost if you sign out: {what}.', { what });
}
