import type { CalendarLayer, SentEvent } from '@/features/calendar/records';
import type { Call } from '../../core/route';

/** Who is looking. Any `Call` will do; without a person, nothing can be edited. */
export type Viewer = Pick<Call, 'world' | 'household'> & Partial<Pick<Call, 'person'>>;

/** From the day `from` up to but not including the day `to`. */
export interface Range {
  from: string;
  to: string;
}

export interface FilledLayer extends CalendarLayer {
  /** Those outside the range are dropped afterwards, so a source need not be exact. */
  events: Omit<SentEvent, 'layer'>[];
}

/** How a module puts its layers on the calendar: write one, and list it in `SOURCES` of `page.ts`. */
export type LayerSource = (viewer: Viewer, range: Range) => FilledLayer[];
