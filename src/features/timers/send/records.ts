import type { VoiceId } from '@/kits/speech/records';

export type OpenableScreen = 'home' | 'timers' | 'chores' | 'beat';

/** What a grown-up asks of the kitchen screens. */
export type CommandRequest =
  | { kind: 'timer'; name: string; minutes: number }
  | { kind: 'say'; text: string; voice?: VoiceId }
  | { kind: 'open'; screen: OpenableScreen };

/** Sends a request to the chosen screens and shows `okText`. Returns whether it went through. */
export type SendRequest = (request: CommandRequest, okText: string) => Promise<boolean>;
