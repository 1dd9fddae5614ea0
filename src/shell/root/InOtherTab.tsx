import { AppState } from 'react-native';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { TABLE } from '@/native/kvTable.types';
import { reloadApp } from '@/native/reloadApp';
import { noTabIsAt } from '@/native/tabLock';

const LOOK_MS = 2000;

/** Offline, only the tab that has the saved copies can show them. Once that one is closed, this one takes its place. */
export function InOtherTab() {
  useTheme();
  // It doesn't queue for the lock: phones put hidden tabs to sleep, and one that is handed the lock then keeps it.
  usePoll(
    async () => {
      if (AppState.currentState === 'active' && (await noTabIsAt(TABLE)))
        await reloadApp('the other tab has gone');
    },
    LOOK_MS,
    { atOnce: true },
  );

  return (
    <Screen title="Hobri" back={false}>
      <NothingNow emoji="🗂️" words="Hobri is open in another tab. Please go on in that one." />
    </Screen>
  );
}
