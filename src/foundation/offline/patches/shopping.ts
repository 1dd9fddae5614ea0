import { byId, patchOf } from './patch';

interface Item {
  id: string;
  aisle: string;
  checked: boolean;
}

interface Group {
  aisle: string;
  items: Item[];
}

interface Shopping {
  groups?: Group[];
  done?: Item[];
  open?: number;
}

const SHOPPING = '/v1/dinner/shopping';

function shelve(groups: Group[], item: Item) {
  const group = groups.find(({ aisle }) => aisle === item.aisle);
  if (group) group.items.push(item);
  else groups.push({ aisle: item.aisle, items: [item] });
}

function countOpen(shopping: Shopping, change: 1 | -1) {
  shopping.open = (shopping.open ?? 0) + change;
}

export const addShopping = patchOf<Shopping>(SHOPPING, (shopping, { body, local }) => {
  const name = typeof body.text === 'string' ? body.text.trim() : '';
  if (!name || !Array.isArray(shopping.groups)) return;
  const item = {
    id: local,
    name,
    key: name.toLowerCase(),
    qty: null,
    unit: '',
    note: '',
    sources: '',
    checked: false,
    // The server sorts it into its real aisle later.
    aisle: 'Just added',
    mine: true,
  };
  shelve(shopping.groups, item);
  countOpen(shopping, 1);
});

function tick(shopping: Shopping, id: string, on: boolean) {
  const { groups, done } = shopping;
  if (!Array.isArray(groups) || !Array.isArray(done)) return;

  if (on) {
    for (const group of groups) {
      const item = byId(group.items, id);
      if (!item) continue;
      group.items = group.items.filter((other) => other !== item);
      done.push({ ...item, checked: true });
      countOpen(shopping, -1);
    }
    shopping.groups = groups.filter((group) => group.items.length > 0);
    return;
  }

  const item = byId(done, id);
  if (!item) return;
  shopping.done = done.filter((other) => other !== item);
  shelve(groups, { ...item, checked: false });
  countOpen(shopping, 1);
}

export const tickShopping = patchOf<Shopping>(SHOPPING, (shopping, { id, body }) =>
  tick(shopping, id, !!body.on),
);

/** The list as a waiting tick will show it, for a screen that can't wait for the disk. */
export function withTick<List extends Required<Shopping>>(list: List, id: string, on: boolean): List {
  const groups = list.groups.map((group) => ({ ...group, items: [...group.items] }));
  const ticked = { ...list, groups, done: [...list.done] };
  tick(ticked, id, on);
  return ticked;
}
