import { workQueue } from '@/native/workQueue';
import { hasSupportToken } from './api';
import { ApiError } from './errors';

const OTHER_FAMILY = 'That wasn’t saved: you’re in another family’s Hobri now.';

/**
 * Makes a queue that sends one save at a time. A save that waited past the start or end of a support session
 * is refused, since it would change another household.
 */
export function saveQueue() {
  const inTurn = workQueue();
  return <T>(save: () => Promise<T>): Promise<T> => {
    const helping = hasSupportToken();
    return inTurn(async () => {
      if (hasSupportToken() !== helping) throw new ApiError(401, OTHER_FAMILY);
      return save();
    });
  };
}
