import { useState } from 'react';
import { MINUTE_MS } from '@/foundation/clock/units';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { BankChooser } from './BankChooser';
import { getKids } from './calls';
import { KidBank, type BankTab } from './KidBank';

/** The chooser, or the chosen person's bank. `first` is the bank to open at the start. */
export function GrownupBank({ first, start }: { first?: string; start: BankTab }) {
  const [picked, pick] = useState<string | null>();
  const chosen = picked === undefined ? first : picked;
  // Also loaded anew on each return to the chooser, so that its balances are fresh.
  const { data, error } = useLoad(`kids ${chosen}`, getKids, { pollMs: MINUTE_MS });

  if (!chosen) return <BankChooser list={data} error={error} onPick={pick} />;
  return (
    <KidBank
      key={chosen}
      grownup
      kidId={chosen}
      start={start}
      onSwitch={() => pick(null)}
      switchLabel={data?.grownups ? 'Other bank' : undefined}
    />
  );
}
