export interface SyncCalendar {
  id: string;
  name: string;
  color: string;
  shown: boolean;
  /** False for holiday calendars and others that are read-only at their source. */
  canWrite: boolean;
  twoWay: boolean;
  /** How many changes have not been sent yet. */
  notSynced: number;
  sendProblem?: string | null;
  problem?: string | null;
}

export interface SyncAccount {
  id: string;
  /** Anything but "icloud" is shown as Google. */
  kind: string;
  label: string;
  lastSync?: number | string | null;
  problem?: string | null;
  calendars: SyncCalendar[];
}

export interface SyncNote {
  at?: number | string | null;
  text: string;
}

/** The answer of GET /v1/calendar/sync. */
export interface SyncOverview {
  serverReady: boolean;
  googleReady: boolean;
  allowWrite: boolean;
  accounts: SyncAccount[];
  notes: SyncNote[];
}

export type CalendarChoice = Partial<Pick<SyncCalendar, 'shown' | 'twoWay'>>;

export interface ICloudLogin {
  email: string;
  password: string;
}

export interface SyncNowAnswer {
  /** False when a sync ran a moment ago. */
  ran: boolean;
  /** Outside calendars brought news. */
  changed: boolean;
}
