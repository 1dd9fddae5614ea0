import { api, post } from '@/foundation/server/api';
import { isPlainSegment, path } from '@/foundation/server/path';
import { overNewest } from '@/foundation/ui/edit/newest';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { ReadingState } from '@/kits/money/reading';
import { draftOf, storyOf } from './editor/story';
import type { Book, BookKey, BookShelf, Story } from './records';

export const useShelf = () => useSwr<BookShelf>('/v1/books');
export const loadBook = (key: BookKey) => api<Book>(path`/v1/books/book/${key}`);

export async function loadPicture(libraryId: string, name: string): Promise<string> {
  return (await api<{ data: string }>(path`/v1/books/library/${libraryId}/images/${name}`)).data;
}

/** The reader says nothing when this fails: the worst outcome is an older bookmark. */
function saveProgress(progress: { book: BookKey; page: number; finished?: true }): void {
  post('/v1/books/progress', progress).catch(() => {});
}

export const savePlace = (book: BookKey, page: number) => saveProgress({ book, page });
export const saveFinish = (book: BookKey) => saveProgress({ book, page: 0, finished: true });

export const loadReadingClock = (kidId: string) =>
  api<{ reading?: ReadingState | null }>(path`/v1/bank/${kidId}/summary`);

/** The id comes from the route, so it is checked. Saving and deleting need a loaded story, so this covers them too. */
export async function loadStory(id: string): Promise<Book> {
  if (!isPlainSegment(id)) throw new Error('That story isn’t there any more.');
  return api<Book>(path`/v1/books/book/story:${id}`);
}

/** Saves a new story, or what was changed in one since it was opened as `before`. */
export async function saveStory(before: Story, story: Story, id?: string) {
  const newest = id ? await overNewest(before, story, async () => storyOf(await loadStory(id))) : story;
  return post<{ key: BookKey }>('/v1/books/stories', draftOf(newest, id));
}

export const deleteStory = (id: string) => post(path`/v1/books/stories/${id}/delete`);
export const restoreStory = (id: string) => post(path`/v1/books/stories/${id}/restore`);
