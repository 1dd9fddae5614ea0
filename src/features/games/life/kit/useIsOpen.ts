import { useCallback, useEffect, useRef } from 'react';

/** For work that ends late: tells whether the caller is still on show. */
export function useIsOpen(): () => boolean {
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);
  return useCallback(() => open.current, []);
}
