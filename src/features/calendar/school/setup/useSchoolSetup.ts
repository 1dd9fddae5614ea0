import { useState } from 'react';
import { useMe } from '@/foundation/session/useMe';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useSaveQueue } from '@/foundation/ui/hooks/useSaveQueue';
import { hideToast, toast } from '@/foundation/ui/overlay/toast';
import { loadSync, runSync, saveSync } from '../calls';
import { runText } from '../lines';
import type { SchoolChoices, SchoolSync } from '../records';
import { useMealLayers } from './useMealLayers';

/** Saves a change of the choices, and returns whether it went through. */
export type Keep = (change: Partial<SchoolChoices>, toast?: string) => Promise<boolean>;

function choicesOf(sync: SchoolSync | undefined): SchoolChoices {
  const {
    district = sync?.districts[0]?.key ?? '',
    menus = [],
    sites = [],
    enabled = true,
  } = sync?.config ?? {};
  return { district, menus, sites, enabled };
}

export function useSchoolSetup() {
  const { data: sync, error: loadError, reload, edit } = useLoad('school-sync', loadSync);
  const meals = useMealLayers(!!useMe().features.calendar && !!sync);
  const { error, setError, run } = useAction();
  const { unsaved, enqueue, inOrder } = useSaveQueue(choicesOf(sync), () => loadSync().then(choicesOf));
  const [result, setResult] = useState('');
  const choices = { ...choicesOf(sync), ...unsaved };

  const keep: Keep = (change, said = 'Saved 🏫') => {
    async function send(changed: Partial<SchoolChoices>, saved: SchoolChoices) {
      const wanted = { ...saved, ...changed };
      // Close any earlier "Saved" toast, so that it isn't mistaken for this save's.
      hideToast();
      await saveSync(wanted);
      edit((old) => ({ ...old, config: { ...old.config, ...wanted } }));
      toast(said);
      if (!sync?.config) await reload();
    }
    return run(() => enqueue(change, send));
  };

  async function fetchAndReload() {
    setResult(runText(await runSync()));
    await reload();
    await meals.reload();
  }

  async function fetchNow() {
    if (!sync?.config && !(await keep({}))) return;
    setResult('');
    // Queued behind the saves, so that a menu chosen a moment ago is fetched too.
    await run(() => inOrder(fetchAndReload));
  }

  return {
    sync,
    meals,
    choices,
    keep,
    fetchNow,
    result,
    error: error || loadError || meals.error,
    setError,
    run,
  };
}
