import { dotted } from '@/foundation/words';
import type { ChannelCopy, ChannelState, ReleaseEntry } from '../records';
import { shortTime } from '../times';

const VERSION_LETTERS = 8;

const published = ({ version, at }: NonNullable<ChannelCopy['web']>) =>
  dotted(version?.slice(0, VERSION_LETTERS) || '?', shortTime(at));

export function copyLines({ web, ota, apk }: ChannelCopy): string[] {
  const updates = ota.map((update) => `📲 Update for app ${update.runtime}: ${published(update)}`);
  const android = apk ? dotted(String(apk.version || apk.versionCode || '?'), shortTime(apk.at)) : 'none';
  return [
    `🌐 Web: ${web ? published(web) : 'none'}`,
    ...(updates.length > 0 ? updates : ['📲 Update: none']),
    `🤖 Android app: ${android}`,
  ];
}

export function releasedLine({ stable, history }: ChannelState): string {
  if (!stable.release) return 'Nothing released yet.';
  return `Released ${shortTime(history.find(({ release }) => release === stable.release)?.at)}`;
}

export function historyLine({ at, by, action }: ReleaseEntry): string {
  return dotted(shortTime(at), by || '?', action === 'rollback' ? 'Rolled back' : 'Released');
}

export function canRelease({ same, test: { web, ota, apk } }: ChannelState): boolean {
  return !same && (!!web || ota.length > 0 || !!apk);
}
