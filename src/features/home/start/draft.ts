import { create } from 'zustand';
import { onHouseholdLeft } from '@/foundation/session/session';
import type { StepKey } from './records';

export interface TypedDate {
  month: string;
  day: string;
  year: string;
}

interface Draft {
  /** The step that was tapped open. */
  opened: StepKey | null;
  pin: string;
  address: string;
  kid: string;
  /** The kids added since that step opened. */
  added: string[];
  /** By member id. */
  birthdays: Record<string, TypedDate>;
}

const BLANK: Draft = { opened: null, pin: '', address: '', kid: '', added: [], birthdays: {} };

/** What is typed into the open step. It is kept outside the card, which is made anew when a tablet is turned. */
export const useDraft = create(() => BLANK);

/** Empties the forms, and opens this step or else the first undone one. */
export const startDraft = (opened: StepKey | null = null) => useDraft.setState({ ...BLANK, opened });

onHouseholdLeft(() => startDraft());
