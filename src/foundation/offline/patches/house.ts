import { plusDays } from '../../clock/familyTime';
import { byId, nameOf, patchOf, type Named } from './patch';

interface Job {
  id: string;
  title: string;
  emoji: string;
  every?: number;
  unit: string;
  days: number;
  check: boolean;
  last_done: string | null;
  since: number | null;
  next_due: string | null;
}

interface House {
  jobs?: Job[];
  today?: string;
  people?: Named[];
  log?: object[];
}

const UNIT_DAYS: Record<string, number> = { day: 1, week: 7, month: 30, year: 365 };

export const finishJob = patchOf<House>('/v1/house', (house, { id, item, actor, madeAt }) => {
  const job = byId(house.jobs, id);
  if (!job) return;
  job.days = Math.max(1, (job.every || 1) * (UNIT_DAYS[job.unit] ?? 1));
  job.check = false;
  job.since = 0;
  if (house.today) {
    job.last_done = house.today;
    job.next_due = plusDays(house.today, job.days);
  }
  house.log?.unshift({
    id: item.id,
    at: madeAt,
    what: 'done',
    days: null,
    title: job.title,
    emoji: job.emoji,
    person: nameOf(house.people, actor),
  });
});

export const checkJob = patchOf<House>('/v1/house', (house, { id, body }) => {
  const job = byId(house.jobs, id);
  if (!job) return;
  job.check = false;
  if (body.need) {
    job.days = Math.min(job.days, 0);
    return;
  }
  job.days = Math.max(job.days, 1);
  if (house.today) job.next_due = plusDays(house.today, job.days);
});
