import { folded } from '@/foundation/words';
import { AREA_ITEMS } from './areaItems';
import { FAMILY_ITEMS } from './familyItems';
import type { AdminItem } from './records';
import { SERVICE_ITEMS } from './serviceItems';

/** The order holds within each card, and among equal scores in a search. */
export const ADMIN_ITEMS: readonly AdminItem[] = [...FAMILY_ITEMS, ...AREA_ITEMS, ...SERVICE_ITEMS];

const TITLE_SCORE = 3;
const OTHER_SCORE = 1;

/** The rows that this person may see. */
export function adminItems(features: Partial<Record<string, boolean>>, staff: boolean): AdminItem[] {
  return ADMIN_ITEMS.filter(
    (item) => (staff || !item.staff) && (item.feature?.split('|').some((key) => features[key]) ?? true),
  );
}

/** Emoji and punctuation only separate words. */
const wordsOf = (text: string): string[] =>
  folded(text)
    .split(/[^a-z0-9°]+/)
    .filter(Boolean);

/** How well a row matches. It is 0 unless every sought word starts one of the row's words. */
function scoreOf({ label, sub, words }: AdminItem, sought: string[]): number {
  const inTitle = wordsOf(label);
  const others = wordsOf(`${sub} ${words}`);
  let score = 0;
  for (const start of sought) {
    const begins = (word: string) => word.startsWith(start);
    if (inTitle.some(begins)) score += TITLE_SCORE;
    else if (others.some(begins)) score += OTHER_SCORE;
    else return 0;
  }
  return score;
}

/** The rows that hold every word of the text, best first. */
export function searchAdmin(text: string, items: readonly AdminItem[]): AdminItem[] {
  const sought = wordsOf(text);
  return items
    .map((item) => ({ item, score: scoreOf(item, sought) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map(({ item }) => item);
}

export function phoneOnlyNote(item: AdminItem, helping: boolean): string {
  if (helping) return 'Only the family can do this, on their own phone.';
  return item.android
    ? 'This is on your phone: open the Hobri app on your own Android phone, then Admin.'
    : 'This is on your phone: open Hobri on your own phone, then Admin.';
}
