import { useEffect } from 'react';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { toast } from './toast';

/** Loads what a sheet offers, when it opens. A failure is toasted and leaves the sheet empty. */
export function useSheetLoad<T>(key: string, load: () => Promise<T>): T | undefined {
  const { data, error } = useLoad(key, load, { once: true, forEveryone: true });
  useEffect(() => {
    if (error) toast(error);
  }, [error]);
  return data;
}
