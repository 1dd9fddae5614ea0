import { usePathname } from 'expo-router';
import { BeatChip } from '@/features/timers/beat/BeatChip';
import type { Features } from '@/foundation/session/features';
import { useDeviceCommands } from '../commands/useDeviceCommands';
import { Guarded } from '../Guarded';
import { useAlarms } from './useAlarms';
import { useBeatCheck } from './useBeatCheck';
import { useComputerWarnings } from './useComputerWarnings';
import { useIdleHome } from './useIdleHome';
import { usePhraseFetch } from './usePhraseFetch';
import { useRoutinesCheck } from './useRoutinesCheck';

/**
 * What a kitchen screen does by itself. Each loop is a component of its own, so that one that fails leaves the
 * others running: the alarms above all.
 */
export function HouseholdLoops({ features = {} }: { features?: Features }) {
  const path = usePathname();
  return (
    <Guarded>
      <Alarms />
      <Commands />
      <IdleHome path={path} />
      <PhraseFetch />
      {features.screen_time && <ComputerWarnings />}
      {features.routines && <Routines path={path} />}
      {features.beat_the_clock && <Races path={path} />}
    </Guarded>
  );
}

function Alarms() {
  useAlarms();
  return null;
}

function Commands() {
  useDeviceCommands();
  return null;
}

function IdleHome({ path }: { path: string }) {
  useIdleHome(path);
  return null;
}

function PhraseFetch() {
  usePhraseFetch();
  return null;
}

function ComputerWarnings() {
  useComputerWarnings();
  return null;
}

function Routines({ path }: { path: string }) {
  useRoutinesCheck(path);
  return null;
}

/** Draws only the chip of a race that waits for its tokens. */
function Races({ path }: { path: string }) {
  const chipRun = useBeatCheck(path);
  return chipRun && <BeatChip run={chipRun} />;
}
