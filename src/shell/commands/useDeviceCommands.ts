import { useEffect } from 'react';
import { onHouseholdLeft } from '@/foundation/session/session';
import { fetchCommands } from './calls';
import { createCommandPoll } from './commandPoll';
import { runCommand } from './runCommand';

const poll = createCommandPoll(fetchCommands);
onHouseholdLeft(poll.forget);

/** Runs the server's commands for this screen. */
export function useDeviceCommands(): void {
  useEffect(() => poll.start(runCommand), []);
}
