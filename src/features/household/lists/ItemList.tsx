import { Fragment, useMemo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useMe } from '@/foundation/session/useMe';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { dayFrom } from '../kit/due';
import { mayChange } from '../kit/mayChange';
import { shownItems, type ArrangedList } from './arrange';
import { ItemRow, type ItemActions } from './ItemRow';
import { ItemSheet } from './ItemSheet';
import type { ListItem } from './records';
import { Subtasks } from './Subtasks';
import type { ListWrites } from './writes';

const NARROW_BELOW = 600;

interface Props {
  items: ListItem[];
  arranged: ArrangedList;
  hideTicked: boolean;
  writes: ListWrites;
  onFilter: (tag: string) => void;
}

export function ItemList({ items, arranged, hideTicked, writes, onFilter }: Props) {
  const me = useMe();
  const narrow = useWindowDimensions().width < NARROW_BELOW;
  const [opened, setOpened] = useState<string[]>([]);
  const [editing, setEditing] = useState<ListItem | null>(null);
  const today = dayFrom(0);

  const tick = useStable((item: ListItem) => writes.tick(item, !item.done));
  const remove = useStable(writes.remove);
  const filterBy = useStable(onFilter);
  const actions = useMemo<ItemActions>(
    () => ({
      tick,
      remove,
      filterBy,
      edit: setEditing,
      toggleSteps: ({ id }) =>
        setOpened((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id])),
    }),
    [tick, remove, filterBy],
  );

  return (
    <>
      <View role="list">
        {items.map((item) => {
          const steps = arranged.steps.get(item.id) ?? [];
          const isOpened = opened.includes(item.id);
          return (
            <Fragment key={item.id}>
              <ItemRow
                item={item}
                stepsDone={steps.filter((step) => step.done).length}
                stepCount={steps.length}
                opened={isOpened}
                changeable={mayChange(me, item.created_by)}
                narrow={narrow}
                today={today}
                actions={actions}
              />
              {isOpened && (
                <Subtasks
                  steps={shownItems(steps, hideTicked, null)}
                  actions={actions}
                  onAdd={(text) => writes.addStep(item, text)}
                />
              )}
            </Fragment>
          );
        })}
      </View>
      {editing && (
        <ItemSheet
          item={editing}
          allTags={arranged.tags}
          onClose={() => setEditing(null)}
          onSave={async (changes) => (await writes.change(editing, changes)) && setEditing(null)}
        />
      )}
    </>
  );
}
