import { personColor } from '@/foundation/ui/personColor';
import type { BoardRow, LifeFamilyGame, Seated, SummaryRow } from './records';

export const TITLE = '👪 Zozoriz Azuzor: family game';

const EVENTS_SHOWN = 5;

export const colorOf = ({ personId, color }: Seated): string => personColor({ id: personId, color });

export function goalScore({ goal, goals }: Pick<BoardRow, 'goal' | 'goals'>): string {
  if (typeof goal === 'number') return `${goal}%`;
  return goals ? `${goals} done` : '–';
}

export function eventsLine(events: LifeFamilyGame['events']): string {
  return events
    .slice(-EVENTS_SHOWN)
    .map(({ emoji, who, text }) => `${emoji} ${who} ${text.charAt(0).toLowerCase()}${text.slice(1)}`)
    .join(' · ');
}

export function saySummary(rows: SummaryRow[]): string {
  const awards = rows.map(
    ({ name, awards }) => `${name}: ${awards.map(({ title }) => title).join(' and ')}.`,
  );
  return `The game is over! ${awards.join(' ')} Everyone learned something. Great game, family!`;
}
