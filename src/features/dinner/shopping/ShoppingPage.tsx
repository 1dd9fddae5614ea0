import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSheet } from '@/foundation/ui/hooks/useSheet';
import { Settling } from '@/foundation/ui/Settling';
import { Empty, Muted, PageHead } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { useGrown } from '../kit/grown';
import { orToast, undoToast } from '../kit/toast';
import { AddBox } from './AddBox';
import { Aisle, type LineActions } from './Aisle';
import { deleteLines, idsOf, restoreLines, toggleLine } from './calls';
import { EditItem } from './EditItem';
import { ListButtons } from './ListButtons';
import { ListRecipes } from './ListRecipes';
import { onlyRecipe } from './onlyRecipe';
import { RecipePicker } from './RecipePicker';
import type { ShoppingItem, ShoppingList } from './records';

function lineActions(edit: (item: ShoppingItem) => void, reload: () => Promise<void>): LineActions {
  return {
    edit,
    toggle: (item) => orToast(() => toggleLine(item).then(reload)),
    remove: (item) =>
      orToast(async () => {
        await deleteLines(idsOf(item));
        undoToast(`Removed ${item.name}`, () => restoreLines(idsOf(item)).then(reload));
        await reload();
      }),
  };
}

export function ShoppingPage({ list, reload }: { list: ShoppingList; reload: () => Promise<void> }) {
  const grown = useGrown();
  const editing = useSheet<ShoppingItem>();
  const picker = useSheet<true>();
  const [selectedKey, setSelectedKey] = useState<string>();
  const actions = useMemo(() => lineActions(editing.open, reload), [editing.open, reload]);

  const recipes = list.recipes ?? [];
  const selected = recipes.find(({ key }) => key === selectedKey);
  const { groups, done } = onlyRecipe(list, selected?.key);
  const empty = list.groups.length === 0 && list.done.length === 0;

  return (
    <>
      <PageHead title="Shopping list">
        <DBtn label="+ From recipes" onPress={() => picker.open(true)} />
      </PageHead>
      <AddBox reload={reload} />
      {recipes.length > 0 && (
        <ListRecipes recipes={recipes} selected={selected} onSelect={setSelectedKey} reload={reload} />
      )}
      {empty && (
        <Empty>
          <Muted style={s.centred}>The list is empty. Add items above, or tap “+ From recipes”.</Muted>
        </Empty>
      )}
      <Settling movedBy={[list.open + list.done.length]}>
        {groups.map(({ aisle, items }) => (
          <Aisle key={aisle} title={aisle} items={items} grown={grown} actions={actions} />
        ))}
        {done.length > 0 && (
          <Aisle title={`In the cart (${done.length})`} items={done} grown={grown} actions={actions} />
        )}
        {!empty && <ListButtons list={list} reload={reload} />}
      </Settling>
      {editing.subject && <EditItem item={editing.subject} onClose={editing.close} onSaved={reload} />}
      {picker.subject && (
        <RecipePicker
          onClose={picker.close}
          onDone={() => {
            picker.close();
            return reload();
          }}
        />
      )}
    </>
  );
}

const s = StyleSheet.create({ centred: { textAlign: 'center' } });
