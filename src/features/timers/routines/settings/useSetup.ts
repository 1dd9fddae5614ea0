import { useState } from 'react';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { getSetup, saveSettings } from '../calls';
import type { RoutineSettings, RoutineSetup } from '../records';

export interface CardProps extends RoutineSetup {
  save: (change: Partial<RoutineSettings>) => unknown;
}

export function useSetup() {
  const {
    data: setup,
    error: loadError,
    set,
    reload,
  } = useLoad('routine settings', getSetup, { once: true });
  const { error, run } = useAction();
  const [saved, setSaved] = useState(false);

  function save(change: Partial<RoutineSettings>) {
    setSaved(false);
    return run(async () => {
      set(await saveSettings(change));
      setSaved(true);
    });
  }

  function changeSteps(work: () => Promise<unknown>) {
    setSaved(false);
    return run(() => work().then(reload));
  }

  return { setup, error: error || loadError, saved, save, changeSteps };
}
