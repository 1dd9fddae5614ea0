/*
 * Serves the household's to-do lists with their items and steps. listsOf holds two bins, one for
 * lists and one for items, and an item points to its list by list_id and to its parent item by
 * parent_id. Deleting a list leaves its items in their bin, and listsPage hides them until the
 * list is restored. Removing or restoring items goes through withSteps, so that steps follow their
 * parent.
 */
import {
  MAX_TAGS,
  type ItemChanges,
  type ListDraft,
  type ListItem,
  type ListsPage,
  type TodoList,
} from '@/features/household/lists/records';
import { Bin } from '../../core/bin';
import { HOUR, iso } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { dayOrNone, find, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD, MOM, NORA, THEO } from '../../demo';
import { namedRows, needOwner } from './checks';

interface List extends Omit<TodoList, 'open'> {
  /** An example that nobody has changed or used yet. */
  starter?: boolean;
}

export const GROCERIES = 'groceries';
export const CAMPING = 'camping';

const NO_TEXT = 'Type something first.';

/**
 * The given fields are spread last and may replace even the id, which the sample tent makes use
 * of.
 */
export function newItem(
  fields: Pick<ListItem, 'list_id' | 'text' | 'created_at'> & Partial<ListItem>,
): ListItem {
  const unmarked = { done: false, important: false, due: null, remind_at: null, reminded: false };
  return { id: newId('item'), parent_id: null, created_by: null, ...unmarked, ...fields };
}

function sampleItems(household: Household): ListItem[] {
  const day = (days: number) => household.today(days);
  // The tent has a fixed id so that the rows after it can name it as their parent.
  const rows: [string, string, Partial<ListItem>?][] = [
    [GROCERIES, 'Coffee beans', { done: true }],
    [GROCERIES, 'Dish soap', { tags: ['Costco'], created_by: DAD.id }],
    [GROCERIES, 'Apples', { tags: ['market'] }],
    [GROCERIES, 'Birthday candles', { important: true, due: day(0) }],
    [GROCERIES, 'Popcorn for movie night', { created_by: NORA.id }],
    [CAMPING, 'Book the campsite', { done: true, created_by: DAD.id }],
    [CAMPING, 'Return the borrowed lantern', { due: day(-1) }],
    [CAMPING, 'Buy firewood', { due: day(3), remind_at: iso(household.at(day(2), '18:00')), tags: ['shop'] }],
    [CAMPING, 'Pack the tent', { id: 'tent', important: true, created_by: DAD.id }],
    [CAMPING, 'Poles and pegs', { parent_id: 'tent', done: true }],
    [CAMPING, 'Rain fly', { parent_id: 'tent' }],
    [CAMPING, 'Glow sticks', { parent_id: 'tent', created_by: THEO.id }],
  ];
  return rows.map(([list_id, text, more], i) => {
    // Rows are an hour apart, oldest first: of the 12 rows the first was made 12 hours ago and the
    // last one hour ago.
    const created_at = iso(household.now() - (rows.length - i) * HOUR);
    return newItem({ list_id, text, created_at, created_by: MOM.id, ...more });
  });
}

/**
 * The list objects are made inside this function, so households don't share them; renaming a list
 * or adding to it changes the object itself.
 */
export const listsOf = perHousehold((household) => {
  const own = [
    { id: GROCERIES, name: 'Groceries', emoji: '🛒' },
    { id: CAMPING, name: 'Camping trip', emoji: null },
  ];
  const starters = [
    { id: 'to-do', name: 'To do', emoji: '✅', starter: true },
    { id: 'wishes', name: 'Wish list', emoji: '🎁', starter: true },
  ];
  return {
    lists: new Bin<List>(household.isDemo ? [...own, ...starters] : starters),
    items: new Bin(household.isDemo ? sampleItems(household) : []),
  };
});

export function listsPage(household: Household): ListsPage {
  const lists = listsOf(household).lists.live;
  // Items of a deleted list are still live in their own bin, so they have to be filtered out here.
  const items = listsOf(household).items.live.filter((item) => lists.some(({ id }) => id === item.list_id));
  // Counts neither ticked items nor steps. The sample camping list shows 3: the lantern, the
  // firewood and the tent, but not the tent's two open steps.
  const open = (id: string) =>
    items.filter((item) => item.list_id === id && !item.done && !item.parent_id).length;
  return { lists: lists.map(({ id, name, emoji }) => ({ id, name, emoji, open: open(id) })), items };
}

const listIn = ({ household, params }: Call<'id'>) => find(listsOf(household).lists.live, params.id, 'list');
/**
 * Looks among the items of the page, so an item whose list was deleted can't be ticked or edited.
 */
const itemIn = ({ household, params }: Call<'id'>) => find(listsPage(household).items, params.id, 'item');

/**
 * Missing tags become an empty list. Too many are refused and not cut short.
 */
function tagsOf(tags?: string[] | null): string[] {
  if (!tags) return [];
  return tags.length <= MAX_TAGS ? tags : refuse(400, 'That’s too many tags.');
}

/** An item's steps come and go with it. */
function withSteps(chosen: ListItem[], among: ListItem[]): ListItem[] {
  // One pass is enough because items are two levels deep: the route that adds an item takes no
  // step as a parent.
  const ids = new Set(chosen.map((item) => item.id));
  return among.filter((item) => ids.has(item.id) || ids.has(item.parent_id ?? ''));
}

export const listRoutes = [
  get('/v1/lists', ({ household }) => listsPage(household)),

  post('/v1/lists', (call) => {
    needGrownup(call);
    const { lists } = listsOf(call.household);
    const { id, name, emoji = '' } = call.body<ListDraft>();
    // Any save by a grown-up ends the starter mark, even when the name stays the same.
    const fields = { name: needText(name, 'Give the list a name.'), emoji: emoji.trim(), starter: false };
    const list = id
      ? Object.assign(find(lists.live, id, 'list'), fields)
      : lists.add({ id: newId('list'), ...fields });
    return { id: list.id };
  }),

  post('/v1/lists/:id/delete', (call) => {
    needGrownup(call);
    listsOf(call.household).lists.remove(listIn(call));
  }),

  post('/v1/lists/:id/restore', (call) => {
    needGrownup(call);
    const { lists } = listsOf(call.household);
    // Searches all lists, because listIn knows just the live ones.
    lists.restore(find(lists.all, call.params.id, 'list'));
  }),

  post('/v1/lists/:id/clear-ticked', (call) => {
    needGrownup(call);
    const { items } = listsOf(call.household);
    const { id } = listIn(call);
    // A ticked item takes its steps along even if they are still open. A ticked step goes alone,
    // and its parent stays.
    const cleared = withSteps(
      items.live.filter((item) => item.list_id === id && item.done),
      items.live,
    );
    items.remove(...cleared);
    // The answer names everything that was removed, steps included.
    return { ids: cleared.map((item) => item.id) };
  }),

  post('/v1/lists/:id/items', (call) => {
    const { items } = listsOf(call.household);
    const list = listIn(call);
    const { text, tags, parentId } = call.body<{ text: string; tags: string[]; parentId: string }>();
    // A parent must be a live item of the same list and not a step itself, which keeps steps from
    // having steps.
    const parents = items.live.filter((item) => item.list_id === list.id && !item.parent_id);
    // The text, the tags and the parent are checked while the item is built, before the bin
    // changes. The creator is null when the call comes without a person.
    const item = newItem({
      list_id: list.id,
      text: needText(text, NO_TEXT),
      tags: tagsOf(tags),
      parent_id: parentId ? find(parents, parentId, 'item').id : null,
      created_at: iso(call.now),
      created_by: call.person?.id ?? null,
    });
    // The first item counts as use, so the list is no longer an untouched example.
    list.starter = false;
    return { id: items.add(item).id };
  }),

  post('/v1/list-items/delete', (call) => {
    const { items } = listsOf(call.household);
    const chosen = namedRows(call, items.live);
    // The loop finishes before anything is removed, so one refusal keeps the whole selection in
    // place. Steps that come along with a parent are not asked about separately.
    for (const item of chosen) needOwner(call, item.created_by);
    items.remove(...withSteps(chosen, items.live));
  }),

  post('/v1/list-items/restore', (call) => {
    const { items } = listsOf(call.household);
    // Here both the named items and their steps are looked up among the deleted ones. A parent
    // also brings back steps that had been deleted before it.
    const chosen = namedRows(call, items.deleted);
    for (const item of chosen) needOwner(call, item.created_by);
    items.restore(...withSteps(chosen, items.deleted));
  }),

  post('/v1/list-items/:id/tick', (call) => {
    // Ticking has no owner check, unlike editing and deleting. A missing value counts as not done.
    itemIn(call).done = Boolean(call.body<ListItem>().done);
  }),

  post('/v1/list-items/:id/reminded', (call) => {
    itemIn(call).reminded = true;
  }),

  post('/v1/list-items/:id', (call) => {
    const item = itemIn(call);
    needOwner(call, item.created_by);
    // Text and tags keep their present value when the body leaves them out. The other fields
    // don't: without them the item loses its importance, its due day and its reminder.
    const { text = item.text, important, due, remindAt = null, tags = item.tags } = call.body<ItemChanges>();
    // The new values are all worked out before Object.assign writes any, so item.remind_at is
    // still the old time in the comparison. An unchanged time keeps the reminded mark, and a new
    // time clears it so that the reminder can come again.
    Object.assign(item, {
      text: needText(text, NO_TEXT),
      important: Boolean(important),
      due: dayOrNone(due),
      remind_at: remindAt,
      reminded: item.reminded && remindAt === item.remind_at,
      tags: tagsOf(tags),
    });
  }),
];
