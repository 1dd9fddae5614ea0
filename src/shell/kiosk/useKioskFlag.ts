import { useEffect, useState } from 'react';
import { secureStore } from '@/native/secureStore';

const KIOSK_KEY = 'orvo.kiosk';

const doWithout = () => {};

/** The record's `shared`. While there is no record, as at a cold start, what the last one said. */
export function useKioskFlag(shared: boolean | undefined): boolean {
  const [last, setLast] = useState<boolean>();
  if (shared !== undefined && shared !== last) setLast(shared);

  useEffect(() => {
    secureStore.get(KIOSK_KEY).then((stored) => setLast((known) => known ?? stored === '1'), doWithout);
  }, []);

  useEffect(() => {
    if (shared !== undefined) secureStore.set(KIOSK_KEY, shared ? '1' : '0').catch(doWithout);
  }, [shared]);

  return shared ?? last ?? false;
}
