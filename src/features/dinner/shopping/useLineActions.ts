import { useMemo, useRef } from 'react';
import { isOffline } from '@/foundation/offline/offline';
import { withTick } from '@/foundation/offline/patches/shopping';
import { sleep } from '@/foundation/sleep';
import type { Loaded } from '@/foundation/ui/hooks/useLoad';
import { DOUBLE_TAP_MS } from '@/foundation/ui/hooks/usePress';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { setListLeft } from '../kit/listLeft';
import { orToast, undoToast } from '../kit/toast';
import { deleteLines, idsOf, restoreLines, toggleLine } from './calls';
import type { ShoppingItem, ShoppingList } from './records';

export type ListChanges = Pick<Loaded<ShoppingList>, 'edit' | 'reload'>;

/** The same object for as long as the list is open. */
export type LineActions = Record<'toggle' | 'edit' | 'remove', (item: ShoppingItem) => unknown>;

export function useLineActions(
  shown: ShoppingList,
  { edit, reload }: ListChanges,
  onEdit: (item: ShoppingItem) => void,
): LineActions {
  const deafPlaces = useRef(new Set<number>());
  const justShrank = useRef(false);

  /** Ignores taps at this position for a moment, because the next line moves up under the finger. */
  async function inPlaceOf({ id }: ShoppingItem, work: () => Promise<unknown>) {
    const lines = [...shown.groups.flatMap(({ items }) => items), ...shown.done];
    const place = lines.findIndex((line) => line.id === id);
    if (deafPlaces.current.has(place)) return;
    deafPlaces.current.add(place);
    await orToast(work);
    void sleep(DOUBLE_TAP_MS).then(() => deafPlaces.current.delete(place));
  }

  const showTick = (id: string, on: boolean) =>
    edit((list) => {
      const ticked = withTick(list, id, on);
      setListLeft(ticked.open);
      return ticked;
    });

  const toggle = useStable((item: ShoppingItem) =>
    inPlaceOf(item, async () => {
      // Without a network there is no answer to wait for, so the line moves before the tick is on disk.
      const atOnce = isOffline();
      if (atOnce) showTick(item.id, !item.checked);
      try {
        await toggleLine(item);
      } catch (failure) {
        if (atOnce) showTick(item.id, item.checked);
        throw failure;
      }
      await reload();
    }),
  );

  async function takeOff(item: ShoppingItem) {
    await deleteLines(idsOf(item));
    undoToast(`Removed ${item.name}`, () => restoreLines(idsOf(item)).then(reload));
    await reload();
    // A list that is scrolled to its end slides down as it shrinks, so any line may be under the finger now.
    justShrank.current = true;
    void sleep(DOUBLE_TAP_MS).then(() => (justShrank.current = false));
  }

  const remove = useStable(
    (item: ShoppingItem) => justShrank.current || inPlaceOf(item, () => takeOff(item)),
  );

  return useMemo(() => ({ toggle, remove, edit: onEdit }), [toggle, remove, onEdit]);
}
