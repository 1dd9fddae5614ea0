/*
 * Works out when a house job is next due. Ordinary jobs move on by their interval, and learning
 * jobs are checked at growing gaps until someone says they need doing. The functions change the
 * job they are given and take today as text, so days can be compared as strings.
 */
import { DateTime } from 'luxon';
import { daysBetween } from '@/foundation/clock/days';
import { plusDays } from '@/foundation/clock/familyTime';
import type { Job } from './houseJobs';

/** A learning job is checked so many days after it was done, and monthly from then on. */
const CHECK_AFTER = [1, 3, 7, 14, 30];
const MONTH_DAYS = 30;
const SEALED_YEARS = 10;

/**
 * Luxon keeps to the end of a short month: one month after 2025-01-31 is 2025-02-28.
 */
const step = ({ every, unit }: Job, day: string) =>
  DateTime.fromISO(day, { zone: 'utc' })
    .plus({ [unit]: every })
    .toFormat('yyyy-MM-dd');

export const sinceDone = (job: Job, today: string) =>
  job.last_done ? daysBetween(job.last_done, today) : null;

export const replaceYear = (job: Job) =>
  job.battery === 'sealed' && job.made_year ? job.made_year + SEALED_YEARS : null;

export function learnedOf({ needs }: Job) {
  const sorted = [...needs].sort((a, b) => a - b);
  // Needs of 12, 16 and 14 give a typical 14 and a minimum of 12. With an even count the upper of
  // the middle two is taken.
  return { n: needs.length, typ: sorted[Math.floor(sorted.length / 2)] ?? 0, min: sorted[0] ?? 0 };
}

export function setDay(job: Job, day: string): void {
  job.next_due = day;
  job.meantFor = undefined;
}

export function startChecking(job: Job, today: string): void {
  job.check = true;
  setDay(job, plusDays(today, learnedOf(job).min || 1));
}

export function finish(job: Job, today: string): void {
  job.last_done = today;
  job.made_year = null;
  if (job.learn) return startChecking(job, today);
  // Fixed jobs keep their beat: weekly, due 2025-06-02 and done on 06-17, it steps past 06-09 and
  // 06-16 to 06-23.
  let day = step(job, job.fixed ? (job.meantFor ?? job.next_due) : today);
  while (day <= today) day = step(job, day);
  setDay(job, day);
}

export function putOff(job: Job, days: number, today: string): void {
  // Putting off twice keeps the first day.
  job.meantFor ??= job.next_due;
  job.next_due = plusDays(today, days);
}

/** Takes the answer to "does it need doing yet?", and gives the days that had passed. */
export function answerCheck(job: Job, need: boolean, today: string): number {
  const since = sinceDone(job, today) ?? 1;
  // After 4 days the next mark is 7, so it asks again in 3.
  const nextAfter = CHECK_AFTER.find((days) => days > since) ?? since + MONTH_DAYS;
  if (need) job.needs.push(since);
  job.check = !need;
  setDay(job, need ? today : plusDays(today, nextAfter - since));
  return since;
}

/** Gives a job its partner's rhythm, one day earlier. */
export function comeBefore(job: Job, partner: Job, today: string): void {
  Object.assign(job, { every: partner.every, unit: partner.unit, fixed: true });
  const partnerDay = partner.meantFor ?? partner.next_due;
  setDay(job, plusDays(partnerDay > today ? partnerDay : step(partner, partnerDay), -1));
}
