export const MAX_ITEM_TEXT = 200;
export const MAX_LIST_NAME = 40;
export const MAX_LIST_EMOJI = 8;
export const MAX_TAGS = 10;
export const MAX_TAG_LENGTH = 20;

export interface TodoList {
  id: string;
  name: string;
  emoji?: string | null;
  /** How many of its items are not ticked. Steps don't count. */
  open: number;
}

export interface ListItem {
  id: string;
  list_id: string;
  /** The item that this one is a step of. Steps are one level deep. */
  parent_id?: string | null;
  text: string;
  done: boolean;
  important: boolean;
  due?: string | null;
  remind_at?: string | null;
  /** The reminder has been shown on some device. */
  reminded: boolean;
  tags?: string[] | null;
  created_at: string;
  created_by?: string | null;
}

/** The answer of GET /v1/lists. */
export interface ListsPage {
  lists: TodoList[];
  items: ListItem[];
}

export interface ListDraft {
  /** Only when renaming. */
  id?: string;
  name: string;
  emoji: string;
}

export interface ItemChanges {
  text: string;
  important: boolean;
  due: string | null;
  remindAt: string | null;
  tags: string[];
}
