import { usePathname } from 'expo-router';
import { BeatChip } from '@/features/timers/beat/BeatChip';
import type { Features } from '@/foundation/session/features';
import { useDeviceCommands } from '../commands/useDeviceCommands';
import { useAlarms } from './useAlarms';
import { useBeatCheck } from './useBeatCheck';
import { useComputerWarnings } from './useComputerWarnings';
import { useIdleHome } from './useIdleHome';
import { usePhraseFetch } from './usePhraseFetch';
import { useRoutinesCheck } from './useRoutinesCheck';

/** What a kitchen screen does by itself. It draws nothing but the chip of a race that waits for its tokens. */
export function HouseholdLoops({ shared, features = {} }: { shared: boolean; features?: Features }) {
  const path = usePathname();
  const { chipRun, checkNow } = useBeatCheck(shared && !!features.beat_the_clock, path);

  useDeviceCommands(shared, checkNow);
  useRoutinesCheck(shared && !!features.routines, path);
  useAlarms(shared);
  usePhraseFetch(shared);
  useComputerWarnings(shared && !!features.screen_time);
  useIdleHome(shared, path);

  return chipRun && <BeatChip run={chipRun} />;
}
