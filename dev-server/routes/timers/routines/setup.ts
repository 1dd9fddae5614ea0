import type { Phase, RoutineKey, RoutineSettings, RoutineStep } from '@/features/timers/routines/records';
import { EVERY_DAY, WEEKDAYS } from '@/foundation/clock/weekdayMask';
import type { Household, Member } from '../../../core/household';
import { perHousehold } from '../../../core/state';

const STEPS: [id: string, RoutineKey, Phase, emoji: string, title: string][] = [
  ['toys', 'evening', 'down', '🧸', 'Toys away'],
  ['shoes', 'evening', 'down', '👟', 'Shoes on the rack'],
  ['bags', 'evening', 'down', '', 'Bags by the door'],
  ['pajamas', 'evening', 'up', '👕', 'Pajamas on'],
  ['teeth', 'evening', 'up', '🦷', 'Brush teeth'],
  ['hamper', 'evening', 'up', '🧺', 'Clothes in the hamper'],
  ['shower', 'morning', 'up', '🚿', 'Shower'],
  ['dress', 'morning', 'up', '👖', 'Get dressed'],
  ['bed', 'morning', 'up', '🛏️', 'Make your bed'],
  ['table', 'morning', 'down', '🥣', 'Sit at the table'],
];

/** Only the demo's evening is switched on: a morning would wake whatever else is tried at that hour. */
export const setupOf = perHousehold(({ isDemo }): { settings: RoutineSettings; steps: RoutineStep[] } => ({
  settings: {
    eveningOn: isDemo,
    eveningAt: '20:00',
    eveningLead: 15,
    eveningDays: EVERY_DAY,
    morningOn: false,
    morningAt: '06:45',
    morningBy: '07:30',
    morningDays: WEEKDAYS,
    showerMin: 10,
    wakeSound: 'birds',
    racers: [],
    upstairs: [],
    winTokens: 1,
    finishTokens: 2,
    bestTokens: 1,
    wear: { none: 65, light: 50, coat: 32, rain: 50 },
  },
  steps: (isDemo ? STEPS : []).map(([id, routine, phase, emoji, title]) => ({
    id,
    routine,
    phase,
    emoji,
    title,
    people: null,
    wetOnly: id === 'shower',
  })),
}));

/** The stand-in knows no ages, so with nobody picked every kid races. */
export function racersOf(household: Household): Member[] {
  const { racers } = setupOf(household).settings;
  return household.kids.filter(({ id }) => racers.length === 0 || racers.includes(id));
}
