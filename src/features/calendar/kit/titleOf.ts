import type { SentEvent } from '../records';

export const titleOf = ({ title }: Pick<SentEvent, 'title'>): string => title || 'Event';
