import { hasKidToken } from '@/foundation/server/api';
import { current } from '@/foundation/session/session';
import type { TimerRecord } from '@/kits/timers/records';
import { addTimer, timerTagged } from '@/kits/timers/timers';
import { toast } from '../kit/toast';
import { stepTimerName } from './lengths';
import type { CookingDish } from './records';
import type { StepTime } from './stepTimes';

export function timersOf({ id, title }: CookingDish, timers: readonly TimerRecord[]): TimerRecord[] {
  return timers.filter(
    ({ kind, tag, name }) =>
      kind === 'timer' && (tag?.startsWith(`${id}|`) || name.startsWith(`${title} · `)),
  );
}

/** A kitchen screen runs only a few timers at once, unless it is a grown-up's turn. */
function isLimited(): boolean {
  const role = current.me?.role;
  return role === 'device' || (role === 'kid' && hasKidToken());
}

/** Starts a timer for a time in a step. If that timer already exists, it is returned and nothing is started. */
export function startStepTimer(dish: CookingDish, step: number, time: StepTime): TimerRecord | undefined {
  const tag = [dish.id, step, time.start].join('|');
  const existing = timerTagged(tag);
  if (existing) return existing;

  const text = dish.steps[step] ?? '';
  const name = stepTimerName(text, time);
  const about = `Step ${step + 1} of ${dish.title}: ${text}`;
  const refusal = addTimer(name, time.minutes, { tag, about, shared: isLimited() });
  toast(refusal ?? `⏱️ Timer started: ${name}`);
  return undefined;
}
