/*
 * Runs the calendar sync page against pretend providers. An iCloud account is connected in one
 * request, a Google one in a round trip: start remembers a new state and hands out the address of
 * the pretend page, that page links back with the state and a code, and finish accepts them only
 * together. The other routes change the accounts and calendars held by `syncOf` in place, and the
 * overview reads them from there.
 */
import type {
  CalendarChoice,
  ICloudLogin,
  SyncNowAnswer,
  SyncOverview,
} from '@/features/calendar/sync/records';
import { drop } from '../../core/bin';
import { MINUTE } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import { newSecret } from '../../core/ids';
import { find, needText, refuse } from '../../core/refuse';
import { get, openGet, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { calendarsOf, connectAccount, deleteSyncedEvent, syncOf } from './accounts';
import { calendarSettingsOf } from './settings';

/**
 * Four groups of four small letters, with or without a dash between them. Capitals and spaces
 * don't match.
 */
const APP_PASSWORD = /^[a-z]{4}(-?[a-z]{4}){3}$/;
const PROVIDER_PAGE = '/v1/calendar/sync/pretend-provider';
const PROVIDER_CODE = 'allowed';

/** The `state` of each sign-in that has gone out and not come back. */
const signInsOf = perHousehold(() => new Set<string>());

function providerPage(state: string): Response {
  // The values are encoded here, so the spaces in the cancel message don't break the address.
  const back = (query: Record<string, string>) => `/calendar/sync?${new URLSearchParams(query).toString()}`;
  const page = `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Pretend sign-in</title><body style="font: 18px sans-serif; margin: 2em">
<h1>Pretend sign-in</h1><p>May Hobri see your calendars and change events?</p>
<p><a href="${back({ gstate: state, gcode: PROVIDER_CODE })}">Allow</a></p>
<p><a href="${back({ google: 'The sign-in was cancelled.' })}">Cancel</a></p>`;
  return new Response(page, { headers: { 'content-type': 'text/html; charset=utf-8' } });
}

export const calendarSyncRoutes = [
  get('/v1/calendar/sync', (call): SyncOverview => {
    needGrownup(call);
    const { serverReady, googleReady, accounts, notes } = syncOf(call.household);
    // The entries are left out, and `unsent` is sent as a count because a collection of that kind
    // would turn into an empty object in JSON.
    return {
      serverReady,
      googleReady,
      allowWrite: calendarSettingsOf(call.household).allowWrite,
      accounts: accounts.map((account) => ({
        ...account,
        calendars: account.calendars.map(({ entries: _entries, unsent, ...calendar }) => ({
          ...calendar,
          notSynced: unsent.size,
        })),
      })),
      notes,
    };
  }),

  post('/v1/calendar/sync/icloud', (call) => {
    needGrownup(call);
    const { email, password = '' } = call.body<ICloudLogin>();
    const label = needText(email, 'Type the email of your Apple ID.');
    // Only the shape of the password is checked, and it is not handed on to `connectAccount`.
    if (!APP_PASSWORD.test(password)) refuse(400, 'Apple didn’t take that email and password.');
    connectAccount(call.household, 'icloud', label);
  }),

  post('/v1/calendar/sync/google/start', (call) => {
    needGrownup(call);
    const state = newSecret();
    signInsOf(call.household).add(state);
    // Built on the request's own address, so the page opens on the same host and port the app is
    // using.
    return { url: new URL(`${PROVIDER_PAGE}?state=${state}`, call.request.url).href };
  }),

  openGet(PROVIDER_PAGE, ({ query }) => providerPage(query.state ?? '')),

  post('/v1/calendar/sync/google/finish', (call) => {
    const { name, account } = needGrownup(call);
    const { state = '', code } = call.body<{ state: string; code: string }>();
    // `delete` is true only for a state that was waiting, and it takes the state away, so each
    // works once. It runs before the code is compared, so a wrong code uses up the sign-in as
    // well.
    if (!signInsOf(call.household).delete(state) || code !== PROVIDER_CODE)
      refuse(400, 'That sign-in has run out. Try again.');
    connectAccount(call.household, 'google', account?.email ?? name);
  }),

  post('/v1/calendar/sync/calendars/:id', (call) => {
    needGrownup(call);
    const calendar = find(calendarsOf(call.household), call.params.id, 'calendar');
    // Whatever the body leaves out keeps its present value. The read-only check below therefore
    // looks at the outcome and not just at what was sent.
    const { shown = calendar.shown, twoWay = calendar.twoWay } = call.body<CalendarChoice>();
    if (twoWay && !calendar.canWrite) refuse(400, 'That calendar is read-only.');
    Object.assign(calendar, { shown, twoWay });
  }),

  post('/v1/calendar/sync/accounts/:id/refresh', (call) => {
    needGrownup(call);
    // Only stamps the account. Waiting news and unsent changes are left for the next full run.
    find(syncOf(call.household).accounts, call.params.id, 'account').lastSync = call.now;
  }),

  post('/v1/calendar/sync/accounts/:id/remove', (call) => {
    needGrownup(call);
    const { accounts } = syncOf(call.household);
    drop(accounts, find(accounts, call.params.id, 'account'));
  }),

  post('/v1/calendar/sync/events/:id/delete', deleteSyncedEvent),

  post('/v1/calendar/sync/now', ({ household, now }): SyncNowAnswer => {
    const sync = syncOf(household);
    // At most one run a minute for a household. A call 40 seconds after the last one changes
    // nothing, so any news is still there for a later call.
    if (now - sync.lastRun < MINUTE) return { ran: false, changed: false };
    // Has to be read before the next line resets it.
    const changed = sync.news;
    Object.assign(sync, { lastRun: now, news: false });
    for (const account of sync.accounts) account.lastSync = now;
    // A calendar with a send problem keeps its unsent changes, so the overview goes on counting
    // them.
    for (const calendar of calendarsOf(household)) if (!calendar.sendProblem) calendar.unsent.clear();
    return { ran: true, changed };
  }),
];
