import { chunks } from '@/foundation/chunks';
import { now } from '@/foundation/clock/clock';
import { ApiError, messageOf } from '@/foundation/server/errors';
import { sleep } from '@/foundation/sleep';
import type { OldFrameFile } from '@/native/orvoDevice.types';
import type { ImportServer } from './calls';
import { plan } from './plan';
import type { OldFrameImport, PlannedFile, SizeLimits } from './records';
import { refusal, restAfter } from './sending';
import type { StateFile } from './stateFile';

const DIGESTS_AT_ONCE = 400;
const MOST_RETRIES = 5;
const RETRY_STEP_MS = 30_000;
/** Without the server's limits every file is sent, and the server decides. */
const NO_LIMITS: SizeLimits = { photoMB: Infinity, videoMB: Infinity };

const NOT_ALLOWED = 'Hobri isn’t allowed to read the frame’s storage yet.';
const RETRYING = 'No answer from Hobri. Trying again soon…';
const UNREACHABLE = 'Hobri can’t be reached. Tap Go on to try again.';
const CLOSED = 'It was stopped. A grown-up can start it again.';
const WENT_WRONG = 'Something went wrong. Tap Go on to try again.';

type Counter = 'sent' | 'dup' | 'videos' | 'failed';
/** How a run ends. */
type Ending = Pick<OldFrameImport, 'phase' | 'msg'> & { open?: false };

const PAUSED: Ending = { phase: 'paused', msg: null };

interface RunPorts {
  server: ImportServer;
  stateFile: StateFile;
  lookOld(): Promise<{ found: string; files: OldFrameFile[] }>;
  show(change: Partial<OldFrameImport>): void;
  count(counter: Counter): void;
  /** The import was stopped, or the household has left. */
  abandoned(): boolean;
}

/** One pass over the old app's files: list, check, plan and send. It never throws. */
export async function run({ server, stateFile, lookOld, show, count, abandoned }: RunPorts): Promise<Ending> {
  /** The retries so far. The count carries over between files, and only an accepted upload resets it. */
  let retries = 0;

  async function askServerAbout(files: OldFrameFile[]) {
    const digests = files.map(({ md5 }) => md5).filter(Boolean);
    const have = new Set<string>();
    let limits = NO_LIMITS;
    for (const md5s of digests.length > 0 ? chunks(digests, DIGESTS_AT_ONCE) : [[]]) {
      const answer = await server.check(md5s);
      for (const digest of answer.have) have.add(digest);
      limits = answer.limits ?? limits;
    }
    return { have, limits };
  }

  async function planFor(files: OldFrameFile[]): Promise<PlannedFile[]> {
    const { have, limits } = await askServerAbout(files);
    const { tried } = await stateFile.load();
    const { todo, already, tooBig } = plan(files, have, new Set(Object.keys(tried)), limits, now());
    // A refused file that has left the listing is not counted.
    const refused = files.filter(({ rel }) => Object.hasOwn(tried, rel));
    const videos = refused.filter(({ rel }) => tried[rel] === 'video').length;
    show({
      phase: 'running',
      todo: todo.length,
      videos,
      failed: refused.length - videos,
      already: already - refused.length,
      tooBig: tooBig.photos + tooBig.videos,
    });
    return todo;
  }

  /** Returns nothing when the run goes on with the next file. */
  async function send(file: PlannedFile): Promise<Ending | undefined> {
    if ((await stateFile.load()).paused || abandoned()) return PAUSED;
    try {
      count((await server.upload(file)).dup ? 'dup' : 'sent');
      retries = 0;
      return undefined;
    } catch (failure) {
      return afterRefusal(file, failure instanceof ApiError ? failure.status : 0, messageOf(failure));
    }
  }

  async function afterRefusal(
    file: PlannedFile,
    status: number,
    message: string,
  ): Promise<Ending | undefined> {
    const kind = refusal(status, message, file.video);
    if (kind === 'closed') return { phase: 'stopped', open: false, msg: CLOSED };
    if (kind === 'full') return { phase: 'paused', msg: message };
    if (kind === 'retry') return retry(file);
    await stateFile.noteRefused(file.rel, kind);
    count(kind === 'video' ? 'videos' : 'failed');
    return undefined;
  }

  async function retry(file: PlannedFile): Promise<Ending | undefined> {
    if (retries === MOST_RETRIES) return { phase: 'paused', msg: UNREACHABLE };
    retries++;
    show({ msg: RETRYING });
    await sleep(RETRY_STEP_MS * retries);
    show({ msg: null });
    return send(file);
  }

  try {
    show({ phase: 'looking', msg: null, sent: 0, dup: 0, failed: 0 });
    const { found, files } = await lookOld();
    if (found !== 'ok') return { phase: 'idle', msg: found === 'permission' ? NOT_ALLOWED : null };

    show({ phase: 'checking' });
    for (const [i, file] of (await planFor(files)).entries()) {
      const ending = await send(file);
      if (ending) return ending;
      await sleep(restAfter(i + 1));
    }
    if (abandoned()) return PAUSED;

    await server.close({ finished: true }).catch(() => {
      // If this fails, the next run finds nothing to send and closes the import.
    });
    return { phase: 'done', open: false, msg: null };
  } catch (failure) {
    return { phase: 'paused', msg: messageOf(failure, WENT_WRONG) };
  }
}
