import { fileUrl } from '@/foundation/server/api';
import { readVersionFile } from '@/foundation/server/versionFile';
import { appVersion } from '@/native/appVersion';
import { cacheFiles } from '@/native/cacheFiles';
import { openInstaller } from '@/native/installer';
import { OrvoDevice } from '@/native/orvoDevice';
import { carryOver } from '../restart';
import { askLatest } from './calls';
import type { AppRelease } from './records';

const PACKAGE_PATHS = ['/download/orvo.apk', '/download/test/orvo.apk'];

const downloading = new Map<number, Promise<string>>();

const fileOf = (build: number) => `orvo-${build}.apk`;

/** 0 when it is not known. */
export function installedBuild(): number {
  return Number(appVersion()?.build) || 0;
}

function accepted(offer: AppRelease | null | undefined): AppRelease | null {
  return offer && Number.isInteger(offer.versionCode) && PACKAGE_PATHS.includes(offer.url) ? offer : null;
}

/** The newest package on the family server, or null when none can be read. Never fails. */
export async function latest(): Promise<AppRelease | null> {
  const answer = await askLatest();
  if (answer) return accepted(answer.apk);
  // A frame that is still waiting to be paired gets its updates too.
  return accepted(await readVersionFile<AppRelease>());
}

async function fetchPackage({ versionCode, url }: AppRelease): Promise<string> {
  const name = fileOf(versionCode);
  const kept = await cacheFiles.find(name);
  if (kept) return kept;

  const part = `${name}.part`;
  const { status } = await cacheFiles.download(fileUrl(url), part);
  if (status === 200) return cacheFiles.rename(part, name);
  // A part file is never used, and the next download overwrites it.
  await cacheFiles.remove(part).catch(() => undefined);
  throw new Error(`download ${status}`);
}

/** The release's file in the cache folder. Callers share a download that is under way: it has one part file. */
export function downloadRelease(release: AppRelease): Promise<string> {
  const { versionCode } = release;
  const download =
    downloading.get(versionCode) ?? fetchPackage(release).finally(() => downloading.delete(versionCode));
  downloading.set(versionCode, download);
  return download;
}

const dropPackage = (release: AppRelease) => cacheFiles.remove(fileOf(release.versionCode));

/**
 * Opens the system's installer, if that is still wanted when the package has come. It gets a fresh download: a package
 * that lies here already was not taken, and may have arrived broken.
 */
export async function askToInstall(release: AppRelease, stillWanted: () => boolean): Promise<void> {
  await dropPackage(release);
  const file = await downloadRelease(release);
  if (!stillWanted()) return;
  await carryOver();
  await openInstaller?.(file);
}

/**
 * Installs it without asking, on a frame that the app owns. A package that the frame refuses may be a Wi-Fi's sign-in
 * page, so it is dropped, and the next try downloads it afresh. Returns whether the frame took it.
 */
export async function installSilently(release: AppRelease): Promise<boolean> {
  const file = await downloadRelease(release);
  await carryOver();
  try {
    if ((await OrvoDevice?.installApk?.(file)) === 'ok') return true;
  } catch {
    // A call that fails is a refusal too.
  }
  await dropPackage(release);
  return false;
}

/** Removes the packages that this build has overtaken, and its own. A frame's disk is small. */
export async function removeOldPackages(): Promise<void> {
  const buildOf = (name: string) => Number(/^orvo-(\d+)\.apk/.exec(name)?.[1]);
  try {
    const old = (await cacheFiles.names()).filter((name) => buildOf(name) <= installedBuild());
    await Promise.all(old.map(cacheFiles.remove));
  } catch {
    // The next start tries again.
  }
}
