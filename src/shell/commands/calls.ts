import { api } from '@/foundation/server/api';
import { query } from '@/foundation/server/path';
import type { CommandsAnswer } from './records';

const TIMEOUT_MS = 40_000;

/** With a cursor, the server holds the request until a command arrives or its wait ends. */
export const fetchCommands = (after: number | null) =>
  api<CommandsAnswer>(`/v1/devices/commands${after === null ? '' : query({ after, wait: 1 })}`, {
    timeoutMs: TIMEOUT_MS,
  });
