import { useEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { createLoader } from '@/foundation/ui/hooks/loader';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { loadBook } from '../calls';
import type { Book, BookKey } from '../records';

/**
 * Unlike `useLoad`, this keeps the book when a turn ends, so that reading goes on. It looks again on a return
 * to the screen, since the story may have been changed meanwhile.
 */
export function useBook(key: BookKey) {
  const loader = useMemo(() => ({ key, ...createLoader<Book>() }), [key]);
  const focused = useFocused();

  useEffect(() => {
    if (focused && loader.key) void loader.load(() => loadBook(loader.key));
  }, [focused, loader]);

  const { data, error } = useStore(loader.state);
  return { book: data, error: key ? error : 'Pick a book from the shelf first.' };
}
