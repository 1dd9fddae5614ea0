import { useEffect } from 'react';
import { onHouseholdLeft } from '@/foundation/session/session';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { fetchCommands } from './calls';
import { createCommandPoll } from './commandPoll';
import { runCommand, type BeatHandler } from './runCommand';

const poll = createCommandPoll(fetchCommands);
onHouseholdLeft(poll.forget);

/** Runs the server's commands for this screen while `on`. */
export function useDeviceCommands(on: boolean, onBeat: BeatHandler): void {
  const beat = useStable(onBeat);
  useEffect(() => (on ? poll.start((command) => runCommand(command, beat)) : undefined), [on, beat]);
}
