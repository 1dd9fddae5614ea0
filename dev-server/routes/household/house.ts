/*
 * Serves the house jobs page and the routes that add, finish, postpone, check, delete and restore
 * jobs. The handlers look up a job in the household's record from houseOf, leave the date
 * arithmetic to houseSchedule and write what happened to the log. Jobs are changed in place, and
 * housePage works out the shown values anew on each call, so nothing derived from today's date is
 * stored.
 */
import {
  JOB_AREAS,
  JOB_LINKS,
  JOB_UNITS,
  type HouseJob,
  type HouseLogLine,
  type HousePage,
  type JobBody,
} from '@/features/household/care/records';
import { daysBetween } from '@/foundation/clock/days';
import { iso } from '../../core/clock';
import { needGrownup, needUnlocked } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { dayOrNone, find, needNumber, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { doerName, peopleOnPage } from './checks';
import { houseOf, newJob, starterJobs, type Job } from './houseJobs';
import {
  answerCheck,
  comeBefore,
  finish,
  learnedOf,
  putOff,
  replaceYear,
  setDay,
  sinceDone,
  startChecking,
} from './houseSchedule';

const LOG_LINES = 40;
const AREA_KEYS = JOB_AREAS.map(([key]) => key);
const LINK_KEYS = JOB_LINKS.map(({ key }) => key);

/**
 * Leaves out the fields that are kept for the server's own use, then adds those that depend on
 * today or on other jobs.
 */
function shown(job: Job, household: Household): HouseJob {
  const { meantFor: _meantFor, needs: _needs, starter: _starter, ...fields } = job;
  // The search covers live jobs, so a job whose partner was deleted is shown without one. The
  // stored before_id remains, and the link shows again once the partner is restored.
  const partner = houseOf(household).jobs.live.find(({ id }) => id === job.before_id);
  return {
    ...fields,
    person: household.nameOf(job.person_id),
    days: daysBetween(household.today(), job.next_due),
    since: sinceDone(job, household.today()),
    learned: job.learn ? learnedOf(job) : undefined,
    before_id: partner?.id ?? null,
    before: partner?.title,
    replace_year: replaceYear(job),
  };
}

export function housePage(household: Household): HousePage {
  const { jobs, log, suggested } = houseOf(household);
  return {
    today: household.today(),
    jobs: jobs.live.map((job) => shown(job, household)).sort((a, b) => a.days - b.days),
    people: peopleOnPage(household),
    log: log.slice(0, LOG_LINES),
    suggested: suggested.map(({ key, emoji, title, text }) => ({ key, emoji, title, text })),
    deleted: jobs.deleted.map(({ id, emoji, title }) => ({ id, emoji, title })),
  };
}

const jobIn = ({ household, params }: Call<'id'>) => find(houseOf(household).jobs.live, params.id, 'job');

function record(call: Call, { title, emoji }: Job, what: string, more: Partial<HouseLogLine>): void {
  // Title and emoji are copied, so old lines keep the wording they had when the job is later
  // renamed.
  const line = { id: newId('did'), at: iso(call.now), what, title, emoji, days: null, person: null };
  houseOf(call.household).log.unshift({ ...line, ...more });
}

/**
 * Checks the whole form and returns the stored field names. The ids of the person and the partner
 * have to belong to this household, and the partner must be a live job.
 */
function needFields(call: Call) {
  const { emoji = '', notes = '', personId, beforeId, ...body } = call.body<JobBody>();
  return {
    title: needText(body.title, 'Say what needs doing.'),
    area: needOneOf(body.area, AREA_KEYS, 'Pick an area.'),
    every: needNumber(body.every, 1, 365, 'How often should be from 1 to 365.'),
    unit: needOneOf(body.unit, JOB_UNITS, 'Pick days, weeks, months or years.'),
    link: needOneOf(body.link, LINK_KEYS, 'A job can’t open that.'),
    person_id: personId ? find(call.household.people, personId, 'person').id : null,
    before_id: beforeId ? find(houseOf(call.household).jobs.live, beforeId, 'job').id : null,
    fixed: !!body.fixed,
    learn: !!body.learn,
    battery: body.battery,
    made_year: body.madeYear ?? null,
    emoji,
    notes,
  };
}

function saveJob(call: Call) {
  needGrownup(call);
  const { jobs } = houseOf(call.household);
  const today = call.household.today();
  const { id, nextDue } = call.body<JobBody>();
  // All checks on the form come before jobs.add below, so a refused form leaves no half-made job
  // behind.
  const fields = needFields(call);
  const day = dayOrNone(nextDue);
  const job = id
    ? find(jobs.live, id, 'job')
    : jobs.add(newJob([fields.emoji, fields.title, fields.area, fields.every, fields.unit], today));

  // This has to run before the assignment, while job.learn still holds the old value. A new job
  // starts with learn off, so it passes here too when learning is chosen.
  if (fields.learn && !job.learn) startChecking(job, today);
  // Turning learning off also ends the checking. A job that still asks for its day stops asking
  // once a day is given.
  Object.assign(job, fields, {
    check: job.check && fields.learn,
    starter: false,
    ask_day: job.ask_day && !day,
  });
  // The later step wins: a chosen day replaces the one from startChecking, and a sealed battery
  // replaces both. One made in 2021 is due on 2031-01-01.
  if (day) setDay(job, day);
  if (replaceYear(job)) setDay(job, `${replaceYear(job)}-01-01`);
  // This comes after the job's own day is settled, because comeBefore reads the partner's day. It
  // works both ways: jobs that go before this one follow it, and this one follows its own partner.
  for (const other of jobs.live) {
    if (other.before_id === job.id) comeBefore(other, job, today);
    if (other.id === job.before_id) comeBefore(job, other, today);
  }
  return { id: job.id };
}

export const houseRoutes = [
  get('/v1/house', ({ household }) => housePage(household)),
  post('/v1/house/jobs', saveJob),

  post('/v1/house/jobs/:id/done', (call) => {
    const job = jobIn(call);
    record(call, job, 'done', { person: doerName(call) });
    finish(job, call.household.today());
  }),

  post('/v1/house/jobs/:id/later', (call) => {
    if (call.role === 'kid') refuse(403, 'Ask a grown-up to move it.');
    needUnlocked(call);
    const job = jobIn(call);
    const days = needOneOf(call.body<{ days: number }>().days, [1, 3, 7], 'Move it by 1, 3 or 7 days.');
    putOff(job, days, call.household.today());
    record(call, job, 'later', { days });
  }),

  post('/v1/house/jobs/:id/check', (call) => {
    const job = jobIn(call);
    if (!job.learn) refuse(400, 'That job has no checks.');
    const need = !!call.body<{ need: boolean }>().need;
    // answerCheck runs before the line is written, and the days it returns become part of that
    // line.
    record(call, job, need ? 'needed' : 'fine', { days: answerCheck(job, need, call.household.today()) });
  }),

  post('/v1/house/jobs/:id/delete', (call) => {
    needGrownup(call);
    houseOf(call.household).jobs.remove(jobIn(call));
  }),

  post('/v1/house/jobs/:id/restore', (call) => {
    needGrownup(call);
    const { jobs } = houseOf(call.household);
    // The search goes through all jobs, since a deleted one is no longer among the live.
    jobs.restore(find(jobs.all, call.params.id, 'job'));
  }),

  post('/v1/house/starter', (call) => {
    needGrownup(call);
    const { jobs } = houseOf(call.household);
    // Jobs are matched by title, so asking twice makes no doubles and deleted starter jobs come
    // back with their history. A starter job that was renamed no longer matches, and a fresh one
    // is added beside it.
    for (const job of starterJobs(call.household))
      jobs.restore(jobs.all.find(({ title }) => title === job.title) ?? jobs.add(job));
  }),

  post('/v1/house/suggested/:key', (call) => {
    needGrownup(call);
    const house = houseOf(call.household);
    const offer =
      house.suggested.find(({ key }) => key === call.params.key) ?? refuse(404, 'That was already answered.');
    // This makes a new array on purpose: households start out with the same SUGGESTIONS array, and
    // removing from it in place would take the offer away from the others. The offer goes whether
    // the answer is yes or no.
    house.suggested = house.suggested.filter((other) => other !== offer);
    if (!call.body<{ add: boolean }>().add) return;
    house.jobs.add(
      newJob([offer.emoji, offer.title, offer.area, 1, 'week'], call.household.today(), { fixed: true }),
    );
  }),
];
