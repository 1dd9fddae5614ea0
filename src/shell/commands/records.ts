import type { VoiceId } from '@/kits/speech/records';
import type { BroadcastMessage } from '../broadcasts/records';
import type { SetupCommand } from '../remoteSetup/setupWindow';

interface Command<Kind extends string, Data> {
  /** Rises through the screen's queue. */
  id: number;
  kind: Kind;
  data: Data;
}

/** What the server queues for a kitchen screen. A newer server may send other kinds too. */
export type DeviceCommand =
  | Command<'timer', { name?: string | null; minutes: number }>
  | Command<'say', { text: string; voice?: VoiceId | null }>
  | Command<'broadcast', BroadcastMessage>
  | Command<'beat', { runId: string }>
  | Command<'setup', SetupCommand>
  | Command<'open', { screen: string }>;

/** The answer of GET /v1/devices/commands. */
export interface CommandsAnswer {
  commands: DeviceCommand[];
  /** The id after which the next poll continues. */
  last: number;
}
