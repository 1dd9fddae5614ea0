import { patchOf, type OfflineRule } from '@/foundation/offline/rule';
import type { Book, BookKey } from './records';

export const BOOK_RULES: OfflineRule[] = [
  {
    re: /^\/v1\/books\/progress$/,
    label: 'Reading progress',
    patch: patchOf<Book, { book: BookKey; page: number; finished?: true }>(
      (getPath, { book }) =>
        [book, encodeURIComponent(book)].some((id) => getPath === `/v1/books/book/${id}`),
      (book, { body, author, reader }) => {
        if (author !== reader) return;
        const finished = (book.progress?.finished ?? 0) + (body.finished ? 1 : 0);
        book.progress = { page: body.page, finished };
      },
    ),
    // Two kids reading the same book each keep their own page. A finished book is counted by the server, so that write
    // has to arrive.
    replaces: (older, body, bySamePerson) => bySamePerson && older.book === body.book && !older.finished,
  },
];
