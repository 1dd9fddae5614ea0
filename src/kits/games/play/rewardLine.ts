import { plural } from '@/foundation/words';
import type { PayKind } from '@/kits/money/look';
import { payWord } from '@/kits/money/names';
import type { PlayReward } from './records';

export const COUNTS_LATER = 'This game counts as soon as the internet is back.';

/** The line under the end banner. It is empty when the play brought nothing. */
export function rewardLine(reward: PlayReward, kind: PayKind): string {
  const { tooFast, later } = reward;
  const [points, earned] = [reward.points ?? 0, reward.earned ?? 0];
  const pieces = [
    points > 0 && `+${plural(points, 'point')}`,
    earned > 0 && `+${earned} ${payWord(kind, earned)}`,
    later && COUNTS_LATER,
    tooFast && 'That was super quick, so no points this time.',
  ];
  return pieces.filter(Boolean).join('  ·  ');
}
