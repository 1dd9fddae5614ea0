import { DateTime } from 'luxon';
import type { DayBox, MenuBox } from '@/features/calendar/school/records';
import { mondayOf } from '@/features/calendar/school/week';
import { daysBetween, weekday } from '@/foundation/clock/days';
import type { MenuDay } from './districts';

/** The days of one menu in one month. */
export type MenuMonth = [day: string, meals: MenuDay][];

const PAGE = { width: 1100, height: 1000 };
const GRID = { left: 25, top: 130 };
const CELL = { width: 210, height: 170 };
const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];

function cellsOf(days: MenuMonth) {
  return days.map(([day, meals]) => {
    const row = Math.floor(daysBetween(mondayOf(days[0]?.[0] ?? day), day) / 7);
    return { day, meals, x: GRID.left + (weekday(day) - 1) * CELL.width, y: GRID.top + row * CELL.height };
  });
}

export function boxesOf(days: MenuMonth): MenuBox {
  const { width, height } = PAGE;
  const boxes = cellsOf(days).map(({ day, x, y }): [string, DayBox] => [
    day,
    [x / width, y / height, (x + CELL.width) / width, (y + CELL.height) / height],
  ]);
  return { boxes: Object.fromEntries(boxes) };
}

const words = (x: number, y: number, size: number, text = '', more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" ${more}>${text.replace(/[<&]/g, ' ')}</text>`;

/** A drawing that stands in for the district's printed sheet. */
export function drawMonth(name: string, month: string, days: MenuMonth): string {
  const title = `${name} menu · ${DateTime.fromISO(month, { locale: 'en-US' }).toFormat('LLLL yyyy')}`;
  const heads = WEEKDAYS.map((head, i) => words(GRID.left + i * CELL.width + 10, GRID.top - 10, 18, head));
  const cells = cellsOf(days).flatMap(({ day, meals, x, y }) => [
    `<rect x="${x}" y="${y}" width="${CELL.width}" height="${CELL.height}" fill="#fff" stroke="#2E7D4F"/>`,
    words(x + 10, y + 26, 20, String(Number(day.slice(8))), 'font-weight="bold" fill="#2E7D4F"'),
    words(x + 10, y + 48, 13, meals.b?.[0], 'font-style="italic"'),
    ...(meals.l ?? []).map((item, i) => words(x + 10, y + 74 + i * 20, 15, item)),
  ]);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${PAGE.width}" height="${PAGE.height}" viewBox="0 0 ${PAGE.width} ${PAGE.height}" font-family="sans-serif">
    <rect width="100%" height="100%" fill="#F1F7EA"/>
    ${[words(GRID.left, 65, 40, title, 'font-weight="bold"'), ...heads, ...cells].join('\n')}
  </svg>`;
}
