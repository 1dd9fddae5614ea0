import { useEffect, useState } from 'react';
import { DOUBLE_TAP_MS } from './usePress';

/** False for the length of a double tap after `place` has changed, and, if `fresh`, after the view first shows. */
export function useSettled({ place = '', fresh = false }): boolean {
  const [settledAt, settle] = useState(fresh ? null : place);

  useEffect(() => {
    const timer = setTimeout(() => settle(place), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [place]);

  return place === settledAt;
}
