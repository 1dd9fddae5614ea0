import { dueAt } from '@/features/bank/chores/board';
import type { BoardAnswer, ChoreTemplate } from '@/features/bank/chores/records';
import { SATURDAY, WEEKDAYS } from '@/foundation/clock/weekdayMask';
import { Bin } from '../../core/bin';
import type { Household } from '../../core/household';
import { perHousehold } from '../../core/state';
import { IVY, NORA, THEO } from '../../demo';
import { ledgerOf } from './ledger';
import type { Change } from './ledgerBook';
import { rewardsOf } from './rewards';

type Chore = BoardAnswer['chores'][number];

export type ChorePlan = Omit<Chore, 'today' | 'late' | `done_${string}`>;

interface Tick {
  id: string;
  choreId: string;
  personId: string;
  day: string;
  late: boolean;
  earned: number;
  payment: Change;
}

const LATE_FROM: BoardAnswer['lateFrom'] = { morning: 12, afternoon: 18, evening: 21 };

/** A chore for every day and any time, without steps or a timer, unless `more` says otherwise. */
export function plan(
  id: string,
  personId: string | null,
  more: Partial<ChorePlan> & Pick<ChorePlan, 'title'>,
): ChorePlan {
  return {
    tokens: 1,
    days: 127,
    slot: 'any',
    ...more,
    id,
    person_id: personId,
    race: !personId,
  };
}

const demoChores = (): ChorePlan[] => [
  plan('nora-bed', NORA.id, { title: 'Make your bed', emoji: '🛏️', slot: 'morning' }),
  plan('dishwasher', NORA.id, { title: 'Empty the dishwasher', emoji: '🍽️', tokens: 2 }),
  plan('piano', NORA.id, {
    title: 'Practice piano',
    emoji: '🎹',
    tokens: 3,
    slot: 'afternoon',
    days: WEEKDAYS,
    minutes: 20,
  }),
  plan('dog', THEO.id, { title: 'Feed the dog', emoji: '🐶', tokens: 2, slot: 'morning' }),
  plan('room', THEO.id, {
    title: 'Tidy your room',
    emoji: '🧹',
    tokens: 5,
    slot: 'afternoon',
    steps: ['Toys in the box', 'Books on the shelf', 'Clothes in the basket'],
    minutes: 10,
  }),
  plan('recycling', THEO.id, { title: 'Take out the recycling', tokens: 3, days: SATURDAY }),
  plan('toys', IVY.id, { title: 'Put your toys away', emoji: '🧸', tokens: 2, slot: 'evening' }),
  plan('mail', null, { title: 'Bring in the mail', emoji: '📬', tokens: 2 }),
];

const starterTemplates = (): ChoreTemplate[] => [
  { id: 'teeth', title: 'Brush your teeth', emoji: '🪥', slot: 'evening', tokens: 1, given: [] },
  { id: 'table', title: 'Set the table', emoji: '🍴', slot: 'afternoon', tokens: 2, given: [] },
  { id: 'plants', title: 'Water the plants', emoji: '🪴', slot: 'any', tokens: 2, given: [] },
];

export const choresOf = perHousehold((household) => ({
  plans: new Bin(household.isDemo ? demoChores() : []),
  templates: new Bin(starterTemplates()),
  ticks: [] as Tick[],
  lateHalf: true,
}));

/** The board as it stands now: what is due today, what is late and what is ticked. */
export function choreBoard(household: Household): BoardAnswer {
  const { plans, templates, ticks, lateHalf } = choresOf(household);
  const now = household.local();
  const day = household.today();
  const chores = plans.live.map((chore): Chore => {
    const tick = ticks.find((done) => done.choreId === chore.id && done.day === day);
    return {
      ...chore,
      ...dueAt(now, chore, LATE_FROM),
      done_id: tick?.id ?? null,
      done_by: tick?.personId ?? null,
      done_paid: tick?.earned ?? null,
      done_late: tick?.late,
    };
  });
  const people = household.people.map(({ id, name, role, color }) => ({
    id,
    name,
    role,
    color,
    tokens: ledgerOf(household).balance(id),
  }));
  return {
    people,
    chores,
    templates: templates.live,
    rewards: rewardsOf(household).live,
    lateHalf,
    lateFrom: LATE_FROM,
  };
}
