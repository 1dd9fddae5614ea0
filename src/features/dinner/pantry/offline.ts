import { countedDown, dayRule } from '@/foundation/offline/dayRule';
import type { PantryItem, PantryPage } from './records';

export const PANTRY = '/v1/dinner/pantry';

export const PANTRY_DAY = dayRule<PantryPage>(PANTRY, ({ items, soon }, { passed }) => {
  const later = (item: PantryItem) => ({ ...item, days_left: countedDown(item.days_left, passed) });
  return { items: items.map(later), soon: soon.map(later) };
});
