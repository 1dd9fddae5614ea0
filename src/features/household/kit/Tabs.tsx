import type { ReactNode } from 'react';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { type Options } from '@/foundation/ui/OneOf';
import { PillChoices } from '@/foundation/ui/PillChoices';
import { c } from '@/foundation/ui/theme';

interface Props<Key> {
  tabs: Options<Key>;
  value: Key;
  onChange: (key: Key) => unknown;
  /** Follows the tabs in the same wrapping row. */
  children?: ReactNode;
}

export function Tabs<Key extends string>({ tabs, value, onChange, children }: Props<Key>) {
  return (
    <ChipRow>
      <PillChoices options={tabs} value={value} onChange={onChange} color={c.basil} />
      {children}
    </ChipRow>
  );
}
