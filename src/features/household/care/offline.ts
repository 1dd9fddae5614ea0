import { plusDays } from '@/foundation/clock/familyTime';
import { dayRule } from '@/foundation/offline/dayRule';
import { byId, nameOf, patchOf, type OfflineRule } from '@/foundation/offline/rule';
import type { HousePage, JobUnit } from './records';

const HOUSE = '/v1/house';
const UNIT_DAYS: Record<JobUnit, number> = { day: 1, week: 7, month: 30, year: 365 };

export const HOUSE_DAY = dayRule<HousePage>(HOUSE, ({ jobs }, { passed }) => ({
  jobs: jobs.map((job) => ({
    ...job,
    days: job.days - passed,
    since: job.since == null ? null : job.since + passed,
  })),
}));

export const HOUSE_RULES: OfflineRule[] = [
  {
    re: /^\/v1\/house\/jobs\/([^/]+)\/done$/,
    label: 'Home job done',
    patch: patchOf<HousePage>(HOUSE, ({ jobs, today, people, log }, { id, item, actor, madeAt }) => {
      const job = byId(jobs, id);
      if (!job) return;
      const isLogged = job.last_done === today;
      job.days = Math.max(1, (job.every || 1) * UNIT_DAYS[job.unit]);
      job.check = false;
      job.since = 0;
      job.last_done = today;
      job.next_due = plusDays(today, job.days);
      if (isLogged) return;
      log.unshift({
        id: item.id,
        at: madeAt,
        what: 'done',
        days: null,
        title: job.title,
        emoji: job.emoji,
        person: nameOf(people, actor),
      });
    }),
  },
  {
    re: /^\/v1\/house\/jobs\/([^/]+)\/check$/,
    label: 'Home job checked',
    patch: patchOf<HousePage>(HOUSE, ({ jobs, today }, { id, body }) => {
      const job = byId(jobs, id);
      if (!job) return;
      job.check = false;
      if (body.need) {
        job.days = Math.min(job.days, 0);
        return;
      }
      job.days = Math.max(job.days, 1);
      job.next_due = plusDays(today, job.days);
    }),
  },
];
