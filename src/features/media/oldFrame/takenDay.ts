import { midnightUtc } from '@/foundation/clock/days';
import { DAY_MS } from '@/foundation/clock/units';

/** A clock that was never set gives the first day of 1970. */
const EARLIEST = DAY_MS;
const YEAR_2000 = Date.UTC(2000, 0, 1);
const MONTH_FOLDERS = /(?:^|\/)((?:19|20)\d\d)\/(0[1-9]|1[0-2])\/[^/]+$/;

/** The day a file was taken, by its year and month folders and its time; null when neither can be believed. */
export function takenDay(rel: string, mtime: number, now: number): string | null {
  const believable = (moment: number) => moment >= EARLIEST && moment <= now;
  const fileDay = believable(mtime) ? new Date(mtime).toISOString().slice(0, 10) : null;

  const folders = MONTH_FOLDERS.exec(rel);
  if (!folders) return mtime >= YEAR_2000 ? fileDay : null;

  const month = `${folders[1]}-${folders[2]}`;
  const first = `${month}-01`;
  if (!believable(midnightUtc(first))) return fileDay;
  return fileDay?.startsWith(month) ? fileDay : first;
}
