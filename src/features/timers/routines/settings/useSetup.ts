import { useAction } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useSaveQueue, type Change } from '@/foundation/ui/hooks/useSaveQueue';
import { getSetup, saveSettings } from '../calls';
import type { RoutineSettings, RoutineSetup } from '../records';

type Patch = Partial<RoutineSettings>;

export interface CardProps extends RoutineSetup {
  /** Shows the change at once. */
  save: (change: Change<RoutineSettings>) => unknown;
  /** Shows it only once it is saved, so that a refused time stays in its field. */
  saveTime: (change: Patch) => Promise<boolean>;
}

function withChange(setup: RoutineSetup, change: Patch): RoutineSetup {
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

/** `racers` is empty while everybody races, and a tap must build on who really does. */
function withRacers({ settings, kids }: RoutineSetup): RoutineSettings {
  return { ...settings, racers: kids.filter((kid) => kid.racing).map(({ id }) => id) };
}

export function useSetup() {
  const { data, error: loadError, set, reload } = useLoad('routine settings', getSetup);
  const { unsaved, enqueue, inOrder } = useSaveQueue(data && withRacers(data), () =>
    getSetup().then(withRacers),
  );
  const { error, note, setNote, run } = useAction();

  async function send(change: Patch) {
    setNote('');
    set(await saveSettings(change));
    setNote('✓ Saved');
  }

  const changeSteps = (work: () => Promise<unknown>) => run(() => inOrder(() => work().then(reload)));

  const cards: CardProps | undefined = data && {
    ...withChange(data, unsaved),
    save: (change) => run(() => enqueue(change, send)),
    saveTime: (change) => run(() => inOrder(() => send(change))),
  };
  return { cards, error: error || loadError, note, changeSteps };
}
