import { DateTime } from 'luxon';
import type { ReleaseChannel } from '@/foundation/server/records';
import type { Features } from '@/foundation/session/features';
import type { NightMode, SleepWindow } from '@/foundation/session/records';
import type { Clock } from './clock';
import { newId } from './ids';

export interface Member {
  id: string;
  name: string;
  role: 'grownup' | 'kid';
  color?: string;
  shareName?: string | null;
  pin?: string;
  /** The PIN is typed as animals. */
  pics?: boolean;
  /** Present for those who can sign in themselves. */
  account?: { email: string; password: string };
  staff?: boolean;
}

export interface Device {
  id: string;
  name: string;
  kind: 'frame' | 'phone' | 'pc';
  /** The kid whose own it is; none for a kitchen screen. */
  owner?: Member;
  lastSeen?: number;
  /** The app version that it last named. */
  version?: string;
  revokedAt?: number;
}

/** Change these in place: GET /v1/me reflects them. */
export interface Settings {
  name: string;
  tz: string;
  features: Features;
  dark: 'off' | 'on' | 'night';
  bigText: boolean;
  lang: string;
  kidLock: boolean;
  screenLock: boolean;
  night: NightMode;
  sleep: SleepWindow[];
  hidden: string[];
  /** Where a kid on a kitchen screen must have typed the PIN. */
  pinRules: Record<'money' | 'chores' | 'games' | 'all', boolean>;
  /** "Request Admin Help": lets staff start a support session. */
  helpWanted: boolean;
}

const FEATURES: Features = {
  chores: true,
  lists: true,
  notes: true,
  home_care: true,
  garden: true,
  calendar: true,
  bank: true,
  beat_the_clock: true,
  routines: true,
  games: true,
  dinner: true,
  school: true,
  todo_board: true,
  storage: true,
  draw: true,
  assistant: true,
  smart_home: true,
  cameras: true,
  photos: true,
  books: true,
  music: true,
  pdfs: true,
  life: true,
  screen_time: true,
  reading: true,
};

export class Household {
  readonly people: Member[] = [];
  readonly devices: Device[] = [];
  readonly settings: Settings;
  /** The demo family gets every module's sample data; all others start empty. */
  isDemo = false;
  /** The release channel that every answer to its devices announces. */
  channel: ReleaseChannel = 'stable';
  createdAt: number;
  lastActive?: number;

  constructor(
    private readonly clock: Clock,
    name: string,
    tz: string,
    readonly id = newId('family'),
  ) {
    this.createdAt = clock.now();
    this.settings = {
      name,
      tz,
      features: { ...FEATURES },
      dark: 'off',
      bigText: false,
      lang: 'en',
      kidLock: false,
      screenLock: false,
      night: { on: false, from: '21:00', to: '06:00' },
      sleep: [],
      hidden: [],
      pinRules: { money: true, chores: false, games: false, all: false },
      helpWanted: false,
    };
  }

  get kids(): Member[] {
    return this.people.filter((person) => person.role === 'kid');
  }

  get grownups(): Member[] {
    return this.people.filter((person) => person.role === 'grownup');
  }

  /** The kitchen screens that are still connected. */
  get screens(): Device[] {
    return this.devices.filter((device) => !device.owner && !device.revokedAt);
  }

  nameOf(personId: string | null | undefined): string | null {
    return this.people.find((person) => person.id === personId)?.name ?? null;
  }

  now(): number {
    return this.clock.now();
  }

  /** A moment on the family's wall clock. */
  local(moment = this.now()): DateTime {
    return DateTime.fromMillis(moment, { zone: this.settings.tz });
  }

  /** "YYYY-MM-DD" in the family's zone: `today()`, or `today(-1)` for yesterday. */
  today(plusDays = 0): string {
    return this.local().plus({ days: plusDays }).toFormat('yyyy-MM-dd');
  }

  /** The moment at which the family's clocks show `time` ("HH:MM") on `day`. */
  at(day: string, time: string): number {
    return DateTime.fromISO(`${day}T${time}`, { zone: this.settings.tz }).toMillis();
  }
}
