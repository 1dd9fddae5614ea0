import type { ItemChanges, ListDraft, ListItem, TodoList } from './records';

/** An item's fields as they are sent back. */
export const changesOf = ({ text, important, due, remind_at, tags }: ListItem): ItemChanges => ({
  text,
  important,
  due: due ?? null,
  remindAt: remind_at ?? null,
  tags: tags ?? [],
});

/** A list's fields as they are typed. */
export const draftOf = ({ id, name, emoji }: TodoList): ListDraft => ({ id, name, emoji: emoji ?? '' });
