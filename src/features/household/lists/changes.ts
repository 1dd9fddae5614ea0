import type { ItemChanges, ListItem } from './records';

/** An item's fields as they are sent back. */
export const changesOf = ({ text, important, due, remind_at, tags = [] }: ListItem): ItemChanges => ({
  text,
  important,
  due,
  remindAt: remind_at,
  tags,
});
