import { READY, type Features } from '@/foundation/session/features';
import { JOB_LINKS, type HouseJob } from './records';

const GROUPS: [name: string, holds: (days: number) => boolean][] = [
  ['⚠️ Late', (days) => days < 0],
  ['Today', (days) => days === 0],
  ['This week', (days) => days > 0 && days < 7],
  ['Later', (days) => days >= 7],
];

/** The jobs by when they are due, in the server's order within each group. */
export function dueGroups<Job extends Pick<HouseJob, 'days'>>(jobs: Job[]): { name: string; jobs: Job[] }[] {
  return GROUPS.map(([name, holds]) => ({ name, jobs: jobs.filter(({ days }) => holds(days)) })).filter(
    (group) => group.jobs.length,
  );
}

export const awaitsCheck = (job: HouseJob) => job.learn && job.check;
export const checkNow = (job: HouseJob) => awaitsCheck(job) && job.days <= 0;

const isFeature = (key: string): key is keyof typeof READY => Object.hasOwn(READY, key);

/** The button of a job's link, unless it would open a screen that the household doesn't have. */
export function linkOf(link: string, features: Features): { label: string; route: string } | null {
  const [feature = ''] = link.split(':');
  if (!isFeature(feature) || !features[feature]) return null;
  return { label: JOB_LINKS.find(({ key }) => key === link)?.button ?? '📅 Open', route: READY[feature] };
}
