import { memo } from 'react';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';
import { StarterRemove } from '@/kits/starter/StarterRemove';
import { draftOf } from './changes';
import { ListPage } from './ListPage';
import { ListPicker } from './ListPicker';
import type { ListDraft, ListsPage, TodoList } from './records';
import type { ListWrites } from './writes';

interface Props {
  page: ListsPage;
  list: TodoList | undefined;
  writes: ListWrites;
  error: string;
  reload: () => unknown;
  onSelect: (id: string | undefined) => void;
  onEdit: (draft: ListDraft) => void;
}

/** Memoised, because the screen redraws when a write starts and ends. A tick then redraws the list only once. */
export const ListsBody = memo(function ListsBody({
  page,
  list,
  writes,
  error,
  reload,
  onSelect,
  onEdit,
}: Props) {
  useTheme();
  const grownup = useMe().role === 'grownup';
  return (
    <ListPage
      list={list}
      items={page.items}
      writes={writes}
      error={error}
      onRename={(renamed) => onEdit(draftOf(renamed))}
    >
      <StarterRemove area="lists" onChanged={reload} />
      <ListPicker
        lists={page.lists}
        selectedId={list?.id}
        onSelect={onSelect}
        onNew={grownup ? () => onEdit({ name: '', emoji: '' }) : undefined}
      />
    </ListPage>
  );
});
