import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadPeople, PEOPLE_PATH, peekPeople } from './people';

const WATCH_MS = 5000;

/**
 * Whom one can choose from, at once as last known. With `watch`, somebody who reads that they have no PIN can set it on
 * their phone, and come back.
 */
export const usePeople = ({ watch = false } = {}) =>
  useLoad(PEOPLE_PATH, loadPeople, { copy: peekPeople, pollMs: watch ? WATCH_MS : 0 });
