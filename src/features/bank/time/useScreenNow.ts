import { useEffect } from 'react';
import { useStore } from 'zustand';
import { onHouseholdLeft } from '@/foundation/session/session';
import { getScreenNow } from './calls';
import type { ComputerTimeKid } from './records';
import { createWatch } from './watch';

const NOBODY: ComputerTimeKid[] = [];

export const watch = createWatch(getScreenNow);
onHouseholdLeft(watch.forget);

/** Every kid's computer time, kept fresh while `on`. */
export function useScreenNow(on: boolean): ComputerTimeKid[] {
  useEffect(() => (on ? watch.join() : undefined), [on]);
  return useStore(watch.store, ({ kids }) => (on ? kids : NOBODY));
}
