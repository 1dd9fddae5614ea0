import { useEffect } from 'react';
import { clock } from '@/foundation/clock/clock';
import { onHouseholdLeft } from '@/foundation/session/session';
import { textFiles } from '@/native/textFiles';
import { createBookmark } from './bookmark';
import { fetchCommands } from './calls';
import { createCommandPoll } from './commandPoll';
import { runCommand } from './runCommand';

const poll = createCommandPoll(fetchCommands, createBookmark(textFiles, clock));
onHouseholdLeft(poll.forget);

/** Runs the server's commands for this screen. */
export function useDeviceCommands(): void {
  useEffect(() => poll.start(runCommand), []);
}
