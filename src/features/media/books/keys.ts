import type { BookKey } from './records';

const idAfter = (prefix: string) => (key: BookKey) =>
  key.startsWith(prefix) ? key.slice(prefix.length) : null;

export const libraryIdOf = idAfter('lib:');
export const storyIdOf = idAfter('story:');
