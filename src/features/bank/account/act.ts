import type { Note } from '@/foundation/ui/hooks/useAction';
import type { BankWrite } from '@/kits/money/calls';
import type { BankSummary } from './records';

/** Sends a write for the person shown, says the note and reloads. Returns whether it went through. */
export type Act = <Answer>(write: BankWrite<Answer>, note?: Note<Answer>) => Promise<boolean>;

/** What every tab of a bank is given. */
export interface TabProps {
  summary: BankSummary;
  act: Act;
  /** A grown-up is looking, and needs nobody's OK. */
  grownup: boolean;
}
