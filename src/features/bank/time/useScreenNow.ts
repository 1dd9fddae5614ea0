import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { onHouseholdLeft } from '@/foundation/session/session';
import { createSharedPoll } from '@/foundation/sharedPoll';
import { getScreenNow } from './calls';
import type { ComputerTimeKid } from './records';

const POLL_MS = 30_000;
const NOBODY: ComputerTimeKid[] = [];

const kidsNow = createStore(() => NOBODY);
const show = (kids: ComputerTimeKid[]) => kidsNow.setState(kids, true);
const shared = createSharedPoll(getScreenNow, ({ kids }) => show(kids ?? NOBODY), POLL_MS);

onHouseholdLeft(() => {
  shared.drop();
  show(NOBODY);
});

/** Every kid's computer time, kept fresh while `on`. */
export function useScreenNow(on: boolean): ComputerTimeKid[] {
  useEffect(() => (on ? shared.watch() : undefined), [on]);
  return useStore(kidsNow, (kids) => (on ? kids : NOBODY));
}
