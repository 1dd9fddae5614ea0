import type { DisplayPrefs, NightMode, SleepWindow, SupportInfo } from '@/foundation/session/records';

export interface FeatureState {
  key: string;
  name: string;
  on: boolean;
  /** Present when the service's staff switched it on (true) or off (false) for this family. */
  staff?: boolean | null;
}

export interface SupportState {
  /** Request Admin Help. */
  on: boolean;
  /** When it was last switched, and by whom. */
  at?: string | number | null;
  by?: string | null;
  /** The name that the staff's changes go by in the activity log. */
  name: string;
  /** Who is helping now. */
  sessions: SupportInfo[];
}

/** What POST /v1/admin/settings changes, any part at a time. */
export interface WritableSettings extends Required<DisplayPrefs> {
  name: string;
  tz: string;
  kidLock: boolean;
  screenLock: boolean;
  sleep: SleepWindow[];
  /** Keys of the features whose tiles are hidden on Home. */
  hidden: string[];
}

/** The answer of GET /v1/admin/settings. The rest of the app reads these values from the session record. */
export interface AdminSettings extends WritableSettings {
  /** Every time zone that the server accepts. */
  zones: string[];
  night: NightMode;
  features: FeatureState[];
  support: SupportState;
  /** The caller is taking a turn on a kitchen screen. */
  turn: boolean;
  /** The caller is one of the service's staff, helping this family. */
  helping: boolean;
}
