import { useRef, useState } from 'react';
import type { MeRecord } from '@/foundation/session/records';
import { toggled } from '@/foundation/toggled';
import type { HaConfig } from '../link/deviceLink';
import { saveHa } from '../link/link';
import { savePolicy } from '../policy/calls';
import { entityKey } from '../policy/entityKey';
import type { FamilyChoices, GrownupApproval } from '../policy/records';
import { usePolicy } from '../policy/usePolicy';
import { choicesOf } from './choices';

/** Runs work whose failure goes to the screen's error line, and whose success may toast. Answers which it was. */
export type Attempt = (work: () => Promise<unknown>, done?: string) => Promise<boolean>;

export interface HiddenHere {
  hidden: string[];
  toggle(entry: string): void;
}

/** What this device hides. A tap shows at once, and is taken back if it cannot be stored. */
export function useHiddenHere(
  cfg: HaConfig | null | undefined,
  householdId: string,
  attempt: Attempt,
): HiddenHere {
  const [saving, setSaving] = useState<string[] | null>(null);
  const hidden = saving ?? cfg?.hide ?? [];

  async function keepHere(hide: string[]): Promise<void> {
    if (!cfg) return;
    setSaving(hide);
    await attempt(() => saveHa({ ...cfg, hide }, householdId), '✓ Saved on this device');
    setSaving((latest) => (latest === hide ? null : latest));
  }

  return { hidden, toggle: (entry) => void keepHere(toggled(hidden, entry)) };
}

export interface Family {
  choices: FamilyChoices;
  keyOf: (entityId: string) => string;
  keepFam: (change: Partial<FamilyChoices>) => void;
}

/** The family's choices. A tap shows at once, and is taken back if the server refuses it. */
export function useFamily(me: MeRecord, approval: GrownupApproval | null, attempt: Attempt) {
  const { rules: policy, err, reload, set } = usePolicy(me.role, !!me.turn);
  // Shown until the last of a run of quick taps is saved: an answer in between would undo the later ones.
  const [saving, setSaving] = useState<FamilyChoices | null>(null);
  // Each save carries the whole of the choices, so an earlier one must not arrive last.
  const lastSave = useRef<Promise<unknown>>(undefined);
  if (!policy) return { policy, family: null, error: err };

  const choices = saving ?? choicesOf(policy);
  const keepFam = async (change: Partial<FamilyChoices>) => {
    const next = { ...choices, ...change };
    const before = lastSave.current;
    setSaving(next);
    await (lastSave.current = attempt(async () => {
      await before;
      await savePolicy(policy, next, approval);
      // Should the reload fail, the next save must still build on this one.
      set({ ...policy, ...next });
      await reload();
    }, '✓ Saved for the family'));
    setSaving((latest) => (latest === next ? null : latest));
  };

  const family: Family = { choices, keepFam, keyOf: (entityId) => entityKey(me.household.id, entityId) };
  return { policy, family, error: null };
}
