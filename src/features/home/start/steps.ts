import type { MeRecord } from '@/foundation/session/records';
import type { StartRecord, StepKey } from './records';

interface StartStep {
  key: StepKey;
  label: string;
  sub: string;
  /** Where a step that is done can be changed. */
  route: string;
}

export interface StepRow extends StartStep {
  done: boolean;
}

const START_STEPS: readonly StartStep[] = [
  {
    key: 'pin',
    label: 'Set your grown-up PIN',
    sub: 'For your turn on the kitchen screen and OKs there',
    route: '/admin/me',
  },
  {
    key: 'place',
    label: 'Add your home address',
    sub: 'A ZIP code is enough for the weather and nearby restaurants (roughly). Your street address makes restaurant distances exact',
    route: '/admin/family',
  },
  {
    key: 'kids',
    label: 'Add the kids',
    sub: 'Just a name. A PIN for the kitchen screen can come later',
    route: '/family',
  },
  {
    key: 'birthdays',
    label: 'Add everyone’s birthday',
    sub: 'Kids and grown-ups: reminders, countdowns and the calendar',
    route: '/birthdays',
  },
];

/** The getting-started card shows only to a grown-up on their own device. */
export const startFor = ({ role, shared, turn, support }: MeRecord) =>
  role === 'grownup' && !shared && !turn && !support;

/** The steps that apply. While kids are being added that step is not done, whatever the server says. */
export function stepRows(steps: StartRecord['steps'] = {}, kidsAdded: boolean): StepRow[] {
  return START_STEPS.filter(({ key }) => steps[key] != null).map((step) => ({
    ...step,
    done: !!steps[step.key] && !(kidsAdded && step.key === 'kids'),
  }));
}

/** The step whose form shows. */
export function openStep(rows: readonly StepRow[], opened: StepKey | null, kidsAdded: boolean) {
  const undone = rows.filter(({ done }) => !done).map(({ key }) => key);
  if (opened && undone.includes(opened)) return opened;
  return kidsAdded ? 'kids' : undone[0];
}
