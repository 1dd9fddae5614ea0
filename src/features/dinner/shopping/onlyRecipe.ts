import type { ShoppingItem, ShoppingList } from './records';

/** The list with only the lines that serve one recipe. Without a key, the whole list. */
export function onlyRecipe(list: ShoppingList, key: string | undefined): ShoppingList {
  if (key === undefined) return list;
  const serves = ({ recipes }: ShoppingItem) => recipes?.includes(key);
  const groups = list.groups.map((group) => ({ ...group, items: group.items.filter(serves) }));
  return { ...list, groups: groups.filter(({ items }) => items.length > 0), done: list.done.filter(serves) };
}
