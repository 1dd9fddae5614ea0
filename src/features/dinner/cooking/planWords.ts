import { clamp } from '@/foundation/clamp';
import { dotted } from '@/foundation/words';
import { minLabel } from './lengths';
import type { StepPlan } from './records';
import { LONGEST_MINUTES } from './stepTimes';

const UNPLANNED_SECS = 600;
/** From this many minutes up, the editor steps by five minutes. */
const COARSE_FROM = 20;

export function planLine({ secs, source, usual, recipe }: StepPlan): string {
  const recipeSays = !!recipe && `recipe says ${minLabel(recipe)}`;
  if (source === 'usual')
    return `Usually takes ${minLabel(usual ?? 0)}${recipeSays ? ` (${recipeSays})` : ''}`;
  return dotted(
    secs ? `Planned ${minLabel(secs)}` : 'No time for this step',
    source === 'set' && 'set by a grown-up',
    !!usual && `usually takes ${minLabel(usual)}`,
    source !== 'recipe' && recipeSays,
  );
}

/** "usually 10 min" or "planned 10 min". Empty for the recipe's own time, which has a timer button already. */
export function planRemark(plan: StepPlan | undefined): string {
  if (!plan?.secs || plan.source === 'recipe') return '';
  return `${plan.source === 'usual' ? 'usually' : 'planned'} ${minLabel(plan.secs)}`;
}

export const firstMinutes = ({ secs }: StepPlan): number =>
  Math.max(1, Math.round((secs || UNPLANNED_SECS) / 60));

export function steppedMinutes(minutes: number, by: 1 | -1): number {
  const coarse = by > 0 ? minutes >= COARSE_FROM : minutes > COARSE_FROM;
  return clamp(minutes + by * (coarse ? 5 : 1), 1, LONGEST_MINUTES);
}
