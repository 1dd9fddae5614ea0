import { messageOf } from '@/foundation/server/errors';
import type { AdbClient } from './adb/client';
import { AdbError } from './adb/errors';
import type { Progress, ReadRange } from './adb/sync';
import { pairLink } from './pairLink';
import { SetupError, tail } from './steps';

export const ORVO_PKG = 'com.pemrod.orvo';
export const ORVO_ACTIVITY = `${ORVO_PKG}/.MainActivity`;
export const ORVO_ADMIN = `${ORVO_PKG}/.OrvoAdminReceiver`;
export const TMP_APK = '/data/local/tmp/orvo.apk';
export const OLD_PHOTOS = '/sdcard/CloudAlbum/cloud';

const READABLE_FILE = 0o100644;
const INSTALL_LIMIT_MS = 300_000;
const SUCCESS = /\bSuccess\b/;
const OWNED_BY_US = /Device Owner[\s\S]{0,400}?ComponentInfo\{com\.pemrod\.orvo\//;

const MEDIA_NAMES = ['jpg', 'jpeg', 'png', 'webp', 'mp4', 'mov'].map((type) => `-iname '*.${type}'`);
/** Hidden folders hold the old app's thumbnails, which are not counted. */
const COUNT_PHOTOS = `find ${OLD_PHOTOS} -type f \\( ${MEDIA_NAMES.join(' -o ')} \\) 2>/dev/null | grep -vc '/\\.'`;

/** What Android's answer means for the user; the first match counts. */
type Refusals = [sign: RegExp, message: string][];

const INSTALL_REFUSALS: Refusals = [
  [/INSUFFICIENT_STORAGE/, 'The frame is out of space.'],
  [
    /UPDATE_INCOMPATIBLE|SIGNATURES/,
    'A different copy of Hobri is on the frame. Remove it first (manual steps).',
  ],
  [/OLDER_SDK|NO_MATCHING_ABIS/, 'This Hobri doesn’t fit this frame.'],
];

const OWNER_REFUSALS: Refusals = [
  [
    /account/i,
    'This frame has an account on it (Google or another). Hobri can only update itself and lock remote setup on a frame with no accounts.',
  ],
  [
    /already|several users/i,
    'This frame already has another app in charge of it (a device owner) or more than one user.',
  ],
];

const explain = (refusals: Refusals, out: string) => refusals.find(([sign]) => sign.test(out))?.[1];

type Shell = Pick<AdbClient, 'shell' | 'dead'>;

/** The output of a command that the run can do without: empty when it fails. */
async function attempt(frame: Shell, command: string): Promise<string> {
  try {
    return (await frame.shell(command)).out;
  } catch {
    return '';
  }
}

export async function pushApk(frame: AdbClient, size: number, read: ReadRange, onProgress: Progress) {
  // The frame deletes a copy that broke off by its name, and may notice the break only after the next copy.
  const partial = `${TMP_APK}.${Date.now()}`;
  try {
    // A frame that lost its power during a copy still holds what had arrived.
    await attempt(frame, `rm -f ${TMP_APK}*`);
    await frame.push(partial, READABLE_FILE, size, read, onProgress);
    const { out, code } = await frame.shell(`mv ${partial} ${TMP_APK}`);
    if (code !== 0) throw new Error(tail(out));
  } catch (error) {
    throw new SetupError('Hobri couldn’t be copied to the frame.', 'push', messageOf(error, ''));
  }
}

export async function installApk(frame: Shell): Promise<void> {
  const { out } = await frame.shell(`pm install -r ${TMP_APK}`, INSTALL_LIMIT_MS);
  await attempt(frame, `rm -f ${TMP_APK}`);
  // Older installers exit with 0 whatever happened, so only their words count.
  if (SUCCESS.test(out)) return;
  throw new SetupError(
    explain(INSTALL_REFUSALS, out) ?? 'The frame didn’t install Hobri.',
    'install',
    tail(out),
  );
}

export async function setHome(frame: Shell): Promise<void> {
  const { out, code } = await frame.shell(`cmd package set-home-activity ${ORVO_ACTIVITY}`);
  if (code !== 0 || /error|exception|unknown/i.test(out)) {
    throw new SetupError('Hobri couldn’t be made the home screen.', 'home', tail(out));
  }
}

export async function hideBars(frame: Shell): Promise<void> {
  const { out, code } = await frame.shell(`settings put global policy_control 'immersive.full=*'`);
  if (code !== 0) throw new SetupError('The system bars couldn’t be hidden.', 'bars', tail(out));
}

/** Lets the app read the old photo app's files, and counts them. Never fails. */
export async function oldPhotos(frame: Shell): Promise<number> {
  await attempt(frame, `pm grant ${ORVO_PKG} android.permission.READ_EXTERNAL_STORAGE`);
  const count = Number((await attempt(frame, COUNT_PHOTOS)).trim().split('\n').pop());
  return count > 0 ? count : 0;
}

export async function isOwner(frame: Shell): Promise<boolean> {
  return OWNED_BY_US.test((await frame.shell('dumpsys device_policy')).out);
}

export async function setOwner(frame: Shell): Promise<'already' | 'set'> {
  if (await isOwner(frame)) return 'already';
  const { out } = await frame.shell(`dpm set-device-owner ${ORVO_ADMIN}`);
  if (SUCCESS.test(out)) return 'set';
  const message = explain(OWNER_REFUSALS, out) ?? 'Hobri couldn’t be put in charge of the frame.';
  throw new SetupError(message, 'owner', tail(out));
}

export async function startOrvo(frame: Shell, name: string): Promise<void> {
  // A connection that was lost earlier must not be mistaken for the harmless drop below.
  if (frame.dead) throw frame.dead;
  try {
    const { out } = await frame.shell(
      `am start -n ${ORVO_ACTIVITY} -a android.intent.action.VIEW -d '${pairLink(name)}'`,
    );
    if (/Error|Exception/.test(out))
      throw new SetupError('Hobri didn’t start on the frame.', 'start', tail(out));
  } catch (error) {
    // The frame may drop the connection as the app starts.
    if (!(error instanceof AdbError && error.code === 'closed')) throw error;
  }
}
