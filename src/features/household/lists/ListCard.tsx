import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/foundation/language/t';
import { useMe } from '@/foundation/session/useMe';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { AddRow } from '../kit/list/AddRow';
import { Chip } from '../kit/list/Chip';
import { ChipRow } from '../kit/list/ChipRow';
import { useRemembered } from '../kit/list/useRemembered';
import { arrange, NEXT_SORT, shownItems, type ListSort } from './arrange';
import { ItemList } from './ItemList';
import { MAX_ITEM_TEXT, type ListItem, type TodoList } from './records';
import type { ListWrites } from './writes';

const SORT_NAMES: Record<ListSort, string> = { new: 'Newest', prio: 'Important first', due: 'By date' };

export const listTitle = ({ emoji, name }: TodoList) => (emoji ? `${emoji} ${name}` : name);

interface Props {
  list: TodoList;
  /** Of all lists. */
  items: ListItem[];
  writes: ListWrites;
  onRename: () => void;
}

export function ListCard({ list, items, writes, onRename }: Props) {
  const grownup = useMe().role === 'grownup';
  const [sort, setSort] = useRemembered<ListSort>('lists.sort', 'new');
  const [hideTicked, setHideTicked] = useRemembered('lists.hide', false);
  const [tag, setTag] = useTagFilter(list.id);
  const arranged = useMemo(() => arrange(items, list.id, sort), [items, list.id, sort]);
  const shown = shownItems(arranged.items, hideTicked, tag);
  const { ticked } = arranged;

  return (
    <Card>
      <Row>
        <H style={s.title}>{listTitle(list)}</H>
        {grownup && <Chip label={t('✎ Rename')} onPress={onRename} />}
      </Row>
      <ChipRow>
        <Chip label={`↕ ${t(SORT_NAMES[sort])}`} onPress={() => setSort(NEXT_SORT[sort])} />
        <Chip
          label={t(hideTicked ? 'Show ticked' : 'Hide ticked')}
          on={hideTicked}
          onPress={() => setHideTicked(!hideTicked)}
        />
        {grownup && ticked > 0 && (
          <Chip
            label={t('Clear ticked ({n})', { n: ticked })}
            onPress={() => writes.clearTicked(list, ticked)}
          />
        )}
        {grownup && <Chip label={t('Delete list')} onPress={() => writes.deleteList(list)} />}
      </ChipRow>
      <TagFilter known={arranged.tags} tag={tag} onChange={setTag} />
      <AddRow
        placeholder={t('Add to {name}…', { name: list.name })}
        maxLength={MAX_ITEM_TEXT}
        onAdd={(text) => writes.add(list, text, tag)}
      />
      <ItemList items={shown} arranged={arranged} hideTicked={hideTicked} writes={writes} onFilter={setTag} />
      {shown.length === 0 && <P muted>{emptyText(arranged.items.length > 0, tag)}</P>}
    </Card>
  );
}

/** The tag filter, which ends when another list is shown. */
function useTagFilter(listId: string) {
  const [filter, setFilter] = useState<{ listId: string; tag: string | null }>({ listId, tag: null });
  if (filter.listId !== listId) setFilter({ listId, tag: null });
  return [filter.tag, (tag: string | null) => setFilter({ listId, tag })] as const;
}

function TagFilter({
  known,
  tag,
  onChange,
}: {
  known: string[];
  tag: string | null;
  onChange: (tag: string | null) => void;
}) {
  // The chosen tag outlives its last item, or nothing would be left to clear it with.
  const tags = tag && !known.includes(tag) ? [...known, tag] : known;
  if (tags.length === 0) return null;
  return (
    <ChipRow>
      <P aria-hidden>🏷️</P>
      <Chip label={t('All')} on={!tag} onPress={() => onChange(null)} />
      {tags.map((one) => (
        <Chip
          key={one}
          label={`#${one}`}
          color={c.plum}
          on={one === tag}
          onPress={() => onChange(one === tag ? null : one)}
        />
      ))}
    </ChipRow>
  );
}

function emptyText(hasItems: boolean, tag: string | null): string {
  if (!hasItems) return t('Nothing here yet. Type above and press Add.');
  return t(tag ? 'Nothing with that tag.' : 'Everything here is ticked.');
}

const s = StyleSheet.create({ title: { flex: 1 } });
