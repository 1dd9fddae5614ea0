import { useState } from 'react';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useSaveQueue } from '@/foundation/ui/hooks/useSaveQueue';
import { getSetup, saveSettings } from '../calls';
import type { RoutineSettings, RoutineSetup } from '../records';

type Change = Partial<RoutineSettings>;

export interface CardProps extends RoutineSetup {
  /** Shows the change at once. */
  save: (change: Change) => unknown;
  /** Shows it only once it is saved, so that a refused time stays in its field. */
  saveTime: (change: Change) => unknown;
}

function withChange(setup: RoutineSetup, change: Change): RoutineSetup {
  const { racers } = change;
  return {
    ...setup,
    settings: { ...setup.settings, ...change },
    // Only the server knows who races when nobody is picked.
    kids: racers?.length
      ? setup.kids.map((kid) => ({ ...kid, racing: racers.includes(kid.id) }))
      : setup.kids,
  };
}

export function useSetup() {
  const { data, error: loadError, set, reload } = useLoad('routine settings', getSetup, { once: true });
  const { unsaved, enqueue } = useSaveQueue<RoutineSettings>();
  const { error, run } = useAction();
  const [saved, setSaved] = useState(false);

  async function send(change: Change) {
    setSaved(false);
    set(await saveSettings(change));
    setSaved(true);
  }

  function changeSteps(work: () => Promise<unknown>) {
    setSaved(false);
    return run(() => enqueue({}, () => work().then(reload)));
  }

  const cards: CardProps | undefined = data && {
    ...withChange(data, unsaved),
    save: (change) => run(() => enqueue(change, () => send(change))),
    saveTime: (change) => run(() => enqueue({}, () => send(change))),
  };
  return { cards, error: error || loadError, saved, changeSteps };
}
