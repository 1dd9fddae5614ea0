import { BeatChip } from '@/features/timers/beat/BeatChip';
import type { Features } from '@/foundation/session/features';
import { useSession } from '@/foundation/session/session';
import { useDeviceCommands } from '../commands/useDeviceCommands';
import { Guarded } from '../Guarded';
import { useShownPath } from '../useShownPath';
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
  const path = useShownPath();
  // In a grown-up's turn the same addresses have other pages. What begins meanwhile opens when the turn ends.
  const racesOpen = useSession().me?.role !== 'grownup';
  return (
    <Guarded>
      <Alarms />
      <Commands />
      <IdleHome path={path} />
      <PhraseFetch />
      {features.screen_time && <ComputerWarnings />}
      {features.routines && racesOpen && <Routines path={path} />}
      {features.beat_the_clock && <Races path={path} open={racesOpen} />}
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
function Races({ path, open }: { path: string; open: boolean }) {
  const chipRun = useBeatCheck(path, open);
  return chipRun && <BeatChip run={chipRun} />;
}
