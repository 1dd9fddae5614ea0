/*
 * Defines the stored form of a house job and fills a household's first record. newJob gives
 * defaults to a short plan; starterJobs uses it for the list that any household gets, and
 * sampleJobs for the demo's extra jobs. houseOf puts these into a bin and adds the log and the
 * suggestions. The sample dates are relative to today and agree with one another and with the
 * rules in houseSchedule, so change them together.
 */
import type {
  HouseJob,
  HouseLogLine,
  JobArea,
  JobUnit,
  SuggestedJob,
} from '@/features/household/care/records';
import { Bin } from '../../core/bin';
import { DAY, iso } from '../../core/clock';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { isGrowingSeason } from '../../core/season';
import { perHousehold } from '../../core/state';
import { DAD, MOM, NORA } from '../../demo';

/**
 * The omitted fields depend on today, on other jobs or on the household's people, and are added
 * when the page is built.
 */
export interface Job extends Omit<
  HouseJob,
  'person' | 'days' | 'since' | 'learned' | 'before' | 'replace_year'
> {
  /** The day that a same-day job was meant for before it was put off. */
  meantFor?: string;
  /** After how many days a learning job was found to need doing, each time. */
  needs: number[];
  /** Still as the household received it. */
  starter?: boolean;
}

type Plan = [emoji: string | null, title: string, area: JobArea, every: number, unit: JobUnit];

/**
 * The extra fields are spread last and can replace any default. The array for needs is made afresh
 * on each call, because answerCheck pushes into it.
 */
export function newJob([emoji, title, area, every, unit]: Plan, next_due: string, more?: Partial<Job>): Job {
  return {
    id: newId('job'),
    emoji,
    title,
    area,
    kind: '',
    every,
    unit,
    fixed: false,
    person_id: null,
    link: '',
    next_due,
    last_done: null,
    learn: false,
    check: false,
    needs: [],
    before_id: null,
    made_year: null,
    ask_day: false,
    ...more,
  };
}

const LEARNING = { learn: true, check: true };

export function starterJobs(household: Household): Job[] {
  // The starter mark is written after the extra fields, so a plan can't switch it off; saving the
  // job does.
  const job = (plan: Plan, days: number, more?: Partial<Job>) =>
    newJob(plan, household.today(days), { ...more, starter: true });
  return [
    job(['🗑️', 'Take out the trash', 'cleaning', 1, 'week'], 2, {
      kind: 'trash',
      fixed: true,
      ask_day: true,
    }),
    job(['🎡', 'Plan next week’s dinners', 'planning', 1, 'week'], 4, { fixed: true, link: 'dinner:week' }),
    job(['🚿', 'Scrub the shower', 'cleaning', 1, 'week'], 4, LEARNING),
    job(['🚨', 'Test the smoke alarms', 'maintenance', 1, 'month'], 12),
    job(['🧊', 'Vacuum the fridge coils', 'maintenance', 6, 'month'], 75, {
      hint: 'Behind the bottom grille…',
    }),
    job(['🔋', 'Smoke alarm batteries', 'maintenance', 1, 'year'], 170, {
      kind: 'alarm',
      battery: 'replace',
    }),
  ];
}

const gardenJob = (household: Household): [emoji: string, title: string] =>
  isGrowingSeason(household) ? ['🍅', 'Weed the vegetable beds'] : ['🐦', 'Fill the bird feeder'];

function sampleJobs(household: Household): Job[] {
  const day = (days: number) => household.today(days);
  // Made ahead of the list because the boxes job below needs its id. The boxes are due on day 5
  // with the same two-week rhythm, one day before the recycling on day 6, just as comeBefore would
  // set it.
  const recycling = newJob(['♻️', 'Put out the recycling', 'yard', 2, 'week'], day(6), {
    fixed: true,
    person_id: DAD.id,
  });
  // The tank was done 12 days ago and its shortest need is 12 days, so its check falls on today.
  // The alarm was made four years ago, and 10 sealed years put its replacement six years ahead.
  return [
    newJob(['🌬️', 'Change the furnace filter', 'maintenance', 3, 'month'], day(-2), {
      person_id: DAD.id,
      notes: '16 × 25 × 1, spares under the stairs',
      last_done: day(-93),
    }),
    newJob(['🐠', 'Clean the fish tank', 'cleaning', 1, 'week'], day(0), {
      ...LEARNING,
      last_done: day(-12),
      needs: [12, 16, 14],
    }),
    newJob([...gardenJob(household), 'yard', 1, 'week'], day(0), {
      link: 'garden',
      last_done: day(-7),
    }),
    recycling,
    newJob([null, 'Flatten the boxes', 'cleaning', 2, 'week'], day(5), {
      fixed: true,
      before_id: recycling.id,
      person_id: NORA.id,
    }),
    newJob(
      ['💨', 'Carbon monoxide alarm', 'maintenance', 10, 'year'],
      `${household.local().year + 6}-01-01`,
      {
        kind: 'alarm',
        battery: 'sealed',
        made_year: household.local().year - 4,
      },
    ),
  ];
}

/**
 * The lines tell the same story as sampleJobs. The filter was moved by 1 day 3 days ago, so it is
 * 2 days overdue. The tank was cleaned 12 days ago and found fine 5 days ago, which is after 7
 * days.
 */
function sampleLog(household: Household): HouseLogLine[] {
  const line = (ago: number, emoji: string, title: string, more: Partial<HouseLogLine>): HouseLogLine => {
    const at = iso(household.now() - ago * DAY);
    return { id: newId('did'), at, emoji, title, what: 'done', days: null, person: null, ...more };
  };
  return [
    line(3, '🌬️', 'Change the furnace filter', { what: 'later', days: 1 }),
    line(5, '🐠', 'Clean the fish tank', { what: 'fine', days: 7 }),
    line(7, ...gardenJob(household), { person: MOM.name }),
    line(12, '🐠', 'Clean the fish tank', {}),
    line(12, '🐠', 'Clean the fish tank', { what: 'needed', days: 14 }),
  ];
}

/**
 * This one array is handed to each household as it is, so treat it as read-only. The area is used
 * when an offer is accepted and is not sent with the page.
 */
const SUGGESTIONS: (SuggestedJob & { area: JobArea })[] = [
  {
    key: 'sheets',
    emoji: '🛏️',
    title: 'Change the sheets',
    text: 'It is easier to remember when every bed is done on the same day of the week.',
    area: 'cleaning',
  },
  {
    key: 'week',
    emoji: '🗓️',
    title: 'Look over the week ahead',
    text: 'Ten minutes together with the calendar settles who drives and who cooks.',
    area: 'planning',
  },
];

export const houseOf = perHousehold((household) => {
  const jobs = new Bin(starterJobs(household));
  if (household.isDemo) {
    // The samples go straight into the bin's list of all jobs, after the starter jobs.
    jobs.all.push(...sampleJobs(household));
    // Added and removed at once, so that the demo has a deleted job to restore.
    jobs.remove(jobs.add(newJob(['🍂', 'Clear the gutters', 'yard', 6, 'month'], household.today(40))));
  }
  return { jobs, log: household.isDemo ? sampleLog(household) : [], suggested: SUGGESTIONS };
});
