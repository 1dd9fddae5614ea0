import { DateTime } from 'luxon';
import { familyClock, fmtAt, type FormatOptions } from '@/foundation/clock/familyTime';
import { race, type Rows } from './harness';

const zone = 'America/Chicago';
const FORMAT: FormatOptions = {
  weekday: 'short',
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
};

/** A new minute every turn, so that neither side can answer from memory. */
const moment = (turn: number) => Date.UTC(2026, 0, 1) + turn * 61_000;

function luxonClock(at: number) {
  const time = DateTime.fromMillis(at, { zone });
  const { year, month, day, hour, minute } = time;
  const hm = `${String(hour).padStart(2, '0')}:${String(minute).padStart(2, '0')}`;
  return { year, month, day, hour, minute, weekday: time.weekday % 7, ymd: time.toISODate(), hm };
}

export const rows: Rows = () => [
  race(
    'familyClock',
    (turn) => familyClock(moment(turn), zone),
    'luxon',
    (turn) => luxonClock(moment(turn)),
  ),
  race(
    'fmtAt',
    (turn) => fmtAt(moment(turn), FORMAT, 'en-US', zone),
    'luxon',
    (turn) => DateTime.fromMillis(moment(turn), { zone, locale: 'en-US' }).toLocaleString(FORMAT),
  ),
];
