import { countedDown, dayRule } from '@/foundation/offline/dayRule';
import type { StorageItem, StoragePage } from './records';

export const STORAGE = '/v1/storage';

export const STORAGE_DAY = dayRule<StoragePage>(STORAGE, ({ items, kitchen, expiring }, { passed }) => {
  function later(item: StorageItem): StorageItem {
    const days_left = countedDown(item.days_left, passed);
    return { ...item, days_left, level: days_left !== null && days_left < 0 ? 'expired' : item.level };
  }
  return { items: items.map(later), kitchen: kitchen.map(later), expiring: expiring.map(later) };
});
