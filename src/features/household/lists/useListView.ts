import { useMemo, useState } from 'react';
import { useRemembered } from '../kit/list/useRemembered';
import { arrange, NEXT_SORT, shownItems, type ListSort } from './arrange';
import type { ListItem } from './records';

export type ListView = ReturnType<typeof useListView>;

/** How the selected list is sorted and filtered, and what is shown of it. */
export function useListView(allItems: ListItem[], listId: string) {
  const [sort, setSort] = useRemembered<ListSort>('lists.sort', 'new');
  const [hideTicked, setHideTicked] = useRemembered('lists.hide', false);
  const [filter, setFilter] = useState<{ listId: string; tag: string | null }>({ listId, tag: null });
  // A tag filter ends when another list is shown.
  if (filter.listId !== listId) setFilter({ listId, tag: null });
  const arranged = useMemo(() => arrange(allItems, listId, sort), [allItems, listId, sort]);

  return {
    ...arranged,
    shown: shownItems(arranged.items, hideTicked, filter.tag),
    sort,
    nextSort: () => setSort(NEXT_SORT[sort]),
    hideTicked,
    setHideTicked,
    tag: filter.tag,
    setTag: (tag: string | null) => setFilter({ listId, tag }),
  };
}
