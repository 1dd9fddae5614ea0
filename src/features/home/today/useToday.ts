import { useEffect } from 'react';
import { readHidden } from '@/features/calendar/kit/hiddenLayers';
import { onClockJump } from '@/foundation/clock/clock';
import type { MeRecord } from '@/foundation/session/records';
import { onHouseholdLeft } from '@/foundation/session/session';
import { sleep } from '@/foundation/sleep';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadToday, peekToday } from './calls';
import type { HomeToday } from './records';

export interface HomeData {
  /** Undefined only until the saved copy has been read. */
  today: HomeToday | undefined;
  /** The ids of the calendar layers that this device hides. */
  hiddenLayers: readonly string[];
}

interface Today extends HomeData {
  reload: () => Promise<void>;
}

const REFRESH_MS = 180_000;
/** With nothing saved, the tiles wait this long for the reminders that come above them. */
const FIRST_ANSWER_MS = 2500;
const NONE: readonly string[] = [];

/** What was last shown. It fills the screen at once when it opens again, and when a turn begins or ends. */
let memory: (HomeData & { household: string }) | undefined;
onHouseholdLeft(() => (memory = undefined));

/** The day's data, kept fresh while the home screen is on top. Every failure is silent. */
export function useToday({ household: { id } }: MeRecord): Today {
  const remembered = memory?.household === id ? memory : undefined;
  const copy = async () =>
    remembered?.today ?? (await peekToday()) ?? sleep(FIRST_ANSWER_MS).then(() => ({}));
  const { data: loaded, reload } = useLoad('today', loadToday, { pollMs: REFRESH_MS, copy });
  const { data: hidden, reload: reread } = useLoad('hidden layers', readHidden, { pollMs: REFRESH_MS });
  const focused = useFocused();

  const today = loaded ?? remembered?.today;
  const hiddenLayers = hidden ?? remembered?.hiddenLayers ?? NONE;

  useEffect(() => {
    if (today) memory = { household: id, today, hiddenLayers };
  }, [id, today, hiddenLayers]);

  useEffect(() => {
    if (focused) return onClockJump(() => void Promise.all([reload(), reread()]));
  }, [focused, reload, reread]);

  return { today, hiddenLayers, reload };
}
