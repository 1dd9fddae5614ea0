import { onHouseholdLeft } from '@/foundation/session/session';
import type { ColourOp, MindData } from '../records';

// Unsaved work is kept in memory: it survives leaving the screen, but not closing the app.

/** Each page's colouring, by the page's key. */
export const pageDrafts = new Map<string, readonly ColourOp[]>();

export const mindDraft: { map?: MindData } = {};

onHouseholdLeft(() => {
  pageDrafts.clear();
  delete mindDraft.map;
});
