import { byId, patchOf } from './patch';

interface Item {
  id: string;
  list_id: string;
  text: string;
  done: boolean;
  important: boolean;
  due: string | null;
  remind_at: string | null;
  reminded: boolean;
  created_by: string | null;
  created_at: string;
  parent_id: string | null;
  tags: string[];
}

interface Lists {
  items?: Item[];
  lists?: { id: string; open: number }[];
}

interface ItemBody {
  text?: string;
  parentId?: string | null;
  important?: boolean;
  due?: string | null;
  remindAt?: string | null;
  tags?: string[];
}

const LISTS = '/v1/lists';

/** Steps under an item don't count towards a list's open items. */
function countOpen(answer: Lists, item: Item, change: 1 | -1) {
  const list = byId(answer.lists, item.list_id);
  if (list && !item.parent_id) list.open += change;
}

export const addItem = patchOf<Lists, ItemBody>(LISTS, (answer, { id, body, local, author, madeAt }) => {
  if (!Array.isArray(answer.items)) return;
  const item: Item = {
    id: local,
    list_id: id,
    text: (body.text ?? '').trim(),
    done: false,
    important: false,
    due: null,
    remind_at: null,
    reminded: false,
    created_by: author,
    created_at: madeAt,
    parent_id: typeof body.parentId === 'string' ? body.parentId : null,
    tags: Array.isArray(body.tags) ? body.tags : [],
  };
  answer.items.push(item);
  countOpen(answer, item, 1);
});

export const tickItem = patchOf<Lists>(LISTS, (answer, { id, body }) => {
  const item = byId(answer.items, id);
  const done = Boolean(body.done);
  if (!item || item.done === done) return;
  item.done = done;
  countOpen(answer, item, done ? -1 : 1);
});

export const markReminded = patchOf<Lists>(LISTS, (answer, { id }) => {
  const item = byId(answer.items, id);
  if (item) item.reminded = true;
});

export const removeItems = patchOf<Lists>(LISTS, (answer, { body }) => {
  if (!Array.isArray(body.ids) || !answer.items) return;
  const gone = new Set<unknown>(body.ids);
  for (const item of answer.items) {
    if (gone.has(item.id) && !item.done) countOpen(answer, item, -1);
  }
  answer.items = answer.items.filter((item) => !gone.has(item.id));
});

export const changeItem = patchOf<Lists, ItemBody>(LISTS, (answer, { id, body }) => {
  const item = byId(answer.items, id);
  if (!item) return;
  if (body.remindAt !== item.remind_at) item.reminded = false;
  item.text = (body.text ?? item.text).trim();
  item.important = Boolean(body.important);
  item.due = body.due ?? null;
  item.remind_at = body.remindAt ?? null;
  if (Array.isArray(body.tags)) item.tags = body.tags;
});
