import { parseJson } from '@/foundation/json';
import { current, onHouseholdLeft } from '@/foundation/session/session';
import { textFiles } from '@/native/textFiles';
import type { ColourOp, MindData } from '../records';

// Unsaved work is kept in memory: it survives leaving the screen, and a restart that the app makes by itself.

const FILE = 'orvo-drawing-drafts.json';

/** Each page's colouring, by the page's key. */
export const pageDrafts = new Map<string, readonly ColourOp[]>();

export const mindDraft: { map?: MindData } = {};

interface Carried {
  household: string;
  pages: [string, readonly ColourOp[]][];
  map?: MindData;
}

/** The disk may be full, and whatever the app does next matters more. */
const write = (text: string) => textFiles.write(FILE, text).catch(() => undefined);

/** Call this before the app restarts itself. */
export async function carryDrafts(): Promise<void> {
  const household = current.me?.household.id;
  if (!household) return;
  const carried: Carried = { household, pages: [...pageDrafts], map: mindDraft.map };
  await write(JSON.stringify(carried));
}

/** At the app's start, once the household is known. What has been drawn since then stays. */
export async function takeUpDrafts(household: string): Promise<void> {
  const carried = parseJson(await textFiles.read(FILE).catch(() => null)) as Carried | null;
  if (!carried) return;
  await write('');
  if (carried.household !== household) return;
  for (const [page, ops] of carried.pages) if (!pageDrafts.has(page)) pageDrafts.set(page, ops);
  mindDraft.map ??= carried.map;
}

onHouseholdLeft(() => {
  pageDrafts.clear();
  delete mindDraft.map;
  void write('');
});
