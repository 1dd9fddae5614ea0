import { patchOf } from './patch';

interface Book {
  progress?: { page: number; finished?: number } | null;
}

interface ProgressBody {
  book: string;
  page: number;
  finished?: boolean;
}

export const saveProgress = patchOf<Book, ProgressBody>(
  (getPath, { book }) => [book, encodeURIComponent(book)].some((id) => getPath === `/v1/books/book/${id}`),
  (book, { body }) => {
    book.progress = { page: body.page, finished: (book.progress?.finished ?? 0) + (body.finished ? 1 : 0) };
  },
);
