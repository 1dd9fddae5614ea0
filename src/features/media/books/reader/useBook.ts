import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadBook } from '../calls';
import type { BookKey } from '../records';

/** The book stays open when a turn ends, so that reading goes on. */
export function useBook(key: BookKey) {
  const { data, error } = useLoad(key || null, () => loadBook(key), { forEveryone: true });
  return { book: data, error: key ? error : 'Pick a book from the shelf first.' };
}
