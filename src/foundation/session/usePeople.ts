import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadPeople, PEOPLE_PATH, peekPeople } from './people';

/** Whom one can choose from, at once as last known. */
export const usePeople = () => useLoad(PEOPLE_PATH, loadPeople, { copy: peekPeople });
