export const MAX_WORDS = 200;
export const MAX_PRESETS = 20;

export interface BroadcastMessage {
  /** Rising and positive from the server; negative for an alert from Home Assistant. */
  id: number;
  text: string;
  speak: boolean;
  urgent: boolean;
  from?: string | null;
  /** The recipients' names. Missing means everyone. */
  to?: string[] | null;
  /** False keeps it off the house speakers. */
  relay?: boolean | null;
  /** The kitchen-screen form: full window, spoken and relayed. */
  screen?: boolean | null;
  /** A `SoundName`, played on a kitchen screen in place of the chime and the speech. */
  sound?: string | null;
  /** How long it stays. */
  seconds?: number | null;
}

/** The answer of GET /v1/broadcasts. */
export interface BroadcastsAnswer {
  messages: BroadcastMessage[];
  last: number;
}

/** A quick message. */
export interface BroadcastPreset {
  /** The name by which Home Assistant asks for it. */
  key: string;
  label: string;
  text: string;
  /** When Home Assistant sends it, it goes to the house speakers too. */
  announce: boolean;
}

export interface SentBroadcast {
  id: number;
  at: string;
  from?: string | null;
  toAll: boolean;
  toNames: string[];
  urgent: boolean;
  text: string;
}

/** A link through which Home Assistant may send a quick message. */
export interface BroadcastHook {
  id: string;
  name: string;
  lastUsed?: string | null;
}

export interface SendRequest {
  text: string;
  to: string[] | 'all';
  speak: boolean;
  urgent: boolean;
  relay: boolean;
  /** Only with chosen people: a message to everyone always reaches the kitchen screens. */
  screens?: boolean;
}

export interface SendAnswer {
  people: number;
  screens: boolean;
}
