import { commandsOf, sendToScreens } from '../../core/commands';
import type { Household } from '../../core/household';
import { needNumber, needText, refuse } from '../../core/refuse';
import { get, post } from '../../core/route';

const LONGEST_WAIT_MS = 25_000;

interface CommandBody {
  kind: string;
  deviceId: string | null;
  minutes: number;
  text: string;
}

/** Settles at the next command, when the caller hangs up, or when the wait is over. */
function nextCommand(household: Household, hungUp: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    const done = () => {
      clearTimeout(timer);
      stopListening();
      resolve();
    };
    const timer = setTimeout(done, LONGEST_WAIT_MS);
    const stopListening = commandsOf(household).queued.on(done);
    hungUp.addEventListener('abort', done);
  });
}

export const commandRoutes = [
  get('/v1/devices/commands', async ({ household, device, shared, query, request }) => {
    if (!shared) refuse(403, 'Only kitchen screens take commands.');
    const { queue } = commandsOf(household);
    // A screen that has just started takes no old commands.
    const last = () => queue.at(-1)?.id ?? 0;
    const after = Number(query.after ?? last());
    const waiting = () => queue.filter(({ id, deviceId }) => id > after && deviceId === device?.id);
    if (query.wait && !waiting().length) await nextCommand(household, request.signal);
    return { commands: waiting().map(({ id, kind, data }) => ({ id, kind, data })), last: last() };
  }),

  post('/v1/devices/commands', ({ household, body }) => {
    const { kind, deviceId, ...data } = body<CommandBody>();
    if (kind === 'timer') needNumber(data.minutes, 0.1, 720, 'Say how many minutes the timer runs.');
    if (kind === 'say') needText(data.text, 'Type what to say first.');
    const sent = sendToScreens(household, needText(kind, 'Say what the screen should do.'), data, deviceId);
    if (!sent) refuse(404, 'No kitchen screen is paired.');
    return { sent };
  }),
];
