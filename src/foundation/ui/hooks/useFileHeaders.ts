import { useReducer } from 'react';
import { authHeaders } from '@/foundation/server/api';
import { renewedHeaders } from '@/foundation/server/renewedHeaders';
import { same } from '../edit/cardEdit';

/**
 * The headers for a file that an image or a player loads, and what to call when that fails. If the token had run out,
 * there are new headers then, and the file is asked for once more. Otherwise it's `onFail` that is called.
 */
export function useFileHeaders(onFail?: () => void) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const headers = authHeaders();

  async function retry() {
    const renewed = same(authHeaders(), headers) ? await renewedHeaders() : authHeaders();
    if (same(renewed, headers)) onFail?.();
    else redraw();
  }

  return { headers, retry: () => void retry() };
}
