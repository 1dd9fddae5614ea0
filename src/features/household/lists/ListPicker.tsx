import { t } from '@/foundation/language/t';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { c } from '@/foundation/ui/theme';
import { Chip } from '../kit/list/Chip';
import { ChipChoices } from '../kit/list/ChipChoices';
import { listTitle } from './ListHead';
import type { TodoList } from './records';

interface Props {
  lists: TodoList[];
  selectedId: string | undefined;
  onSelect: (id: string | undefined) => void;
  /** For those who may make lists. */
  onNew?: () => void;
}

export function ListPicker({ lists, selectedId, onSelect, onNew }: Props) {
  const options = lists.map(
    (list) => [list.id, listTitle(list) + (list.open > 0 ? ` · ${list.open}` : '')] as const,
  );
  return (
    // What adds must stay in sight.
    <ChipRow oneLine={!onNew}>
      <ChipChoices options={options} value={selectedId} color={c.sky} onChange={onSelect} />
      {onNew && <Chip label={t('+ New list')} onPress={onNew} />}
    </ChipRow>
  );
}
