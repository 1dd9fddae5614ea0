import { create } from 'zustand';
import { api } from '@/foundation/server/api';
import { current, onHouseholdLeft } from '@/foundation/session/session';

/** How many shopping lines are not ticked yet. */
export const useListLeft = create<number>(() => 0);

export const setListLeft = (open: number): void => useListLeft.setState(open, true);

onHouseholdLeft(() => setListLeft(0));

export async function refreshListLeft(): Promise<void> {
  const asker = current.me?.household.id;
  try {
    const { open } = await api<{ open?: number }>('/v1/dinner/shopping');
    if (current.me?.household.id === asker) setListLeft(open ?? 0);
  } catch {
    // If the load fails, the tab keeps the last count.
  }
}
