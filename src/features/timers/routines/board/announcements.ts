import type { SoundName } from '@/kits/speech/soundNames';
import type { RoutineRun } from '../records';
import { picksTheBook } from '../words';

interface Announcement {
  text: string;
  /** Comes before the words. */
  sound?: SoundName;
}

/** The lines that fit a run as it stands, in the order they are said. */
export function announcements({ routine, state, winner }: RoutineRun): Announcement[] {
  const lines: Announcement[] = [];
  if (state === 'down') lines.push({ text: 'Time to tidy up downstairs!' });
  if (state === 'up' && routine === 'evening') lines.push({ sound: 'go', text: 'Go upstairs! Go go go!' });
  if (state === 'up' && routine === 'morning') lines.push({ text: 'Good morning! Race to breakfast!' });
  if (winner) lines.push({ sound: 'yay', text: `${picksTheBook(winner)}!` });
  if (state === 'check') lines.push({ sound: 'yay', text: 'All done! Now Mom or Dad checks.' });
  return lines;
}
