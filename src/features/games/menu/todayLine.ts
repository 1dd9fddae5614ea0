/*
 * Words today's earnings against their caps as one line, ending with the lock if there is one,
 * else with the warnings, if there are any.
 */
import { dotted } from '@/foundation/words';
import type { GamesToday } from '@/kits/games/records';
import { payWord } from '@/kits/money/names';

export function todayLine({
  brain,
  brainCap,
  iron,
  ironCap,
  locked,
  strikes,
  maxStrikes,
}: GamesToday): string {
  const warnings = strikes > 0 && `🐢 ${strikes} of ${maxStrikes} rushing warnings`;
  return dotted(
    `Today: ${payWord('learn')} ${brain}/${brainCap}`,
    `${payWord('play')} ${iron}/${ironCap}`,
    locked ? 'no more brain today (rushing)' : warnings,
  );
}
