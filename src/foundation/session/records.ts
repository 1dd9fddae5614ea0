import type { PinArea } from '@/foundation/server/errors';
import type { Features } from './features';

export type Role = 'grownup' | 'kid' | 'device';

export interface SessionPerson {
  id: string;
  name: string;
  /** The name that connected families see; none means `name`. */
  shareName?: string | null;
}

export interface Household {
  id: string;
  name: string;
  tz?: string;
}

export interface DisplayPrefs {
  dark?: 'off' | 'on' | 'night';
  bigText?: boolean;
}

/** From `from` up to but not including `to` ("HH:MM"), wrapping midnight. */
export interface NightMode {
  on: boolean;
  from: string;
  to: string;
}

export interface SleepWindow {
  from: string;
  to: string;
  /** Weekday mask: Monday 1 to Sunday 64. */
  days: number;
}

export interface TurnInfo {
  until: string | number;
}

export interface SupportInfo {
  name: string;
  until: string | number;
}

/** A kid's turn that began without the PIN, and the areas that still ask for it. */
export interface NoPinInfo {
  hasPin: boolean;
  areas: PinArea[];
}

/** The answer of GET /v1/me: who is using the app, and the household's settings. */
export interface MeRecord {
  role: Role;
  /** A kitchen screen or frame; stays true during turns on it. */
  shared: boolean;
  me?: SessionPerson | null;
  household: Household;
  features: Features;
  display?: DisplayPrefs;
  night?: NightMode;
  prefs?: { lang?: string };
  turn?: TurnInfo | null;
  support?: SupportInfo | null;
  staff?: boolean;
  kidLock?: boolean;
  noPin?: NoPinInfo | null;
  screenLock?: boolean;
  sleep?: SleepWindow[];
  /** Keys of the home tiles that the household hid. */
  hidden?: string[];
  askOrvo?: boolean;
}

/** A row of GET /v1/people. */
export interface Person {
  id: string;
  name: string;
  role: 'grownup' | 'kid';
  has_pin?: boolean;
  /** The PIN is typed as animals. */
  pics?: boolean;
  color?: string | null;
}
