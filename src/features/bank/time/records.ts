/** A kid's computer time today, in minutes unless said otherwise. */
export interface ComputerTime {
  running: boolean;
  /** The family's PC app keeps the clock, and counts only while the PC is in use. */
  pc: boolean;
  /** When a clock that runs on its own reaches zero. */
  endsAt?: string | null;
  leftSec?: number | null;
  left: number;
  allow: number;
  bought: number;
  /** Below 0 when grown-ups took minutes. */
  added: number;
  used: number;
  /** Main money for one bought minute. */
  price?: number | null;
  maxBuy?: number | null;
}

/** A row of GET /v1/bank/screen/now. */
export interface ComputerTimeKid {
  id: string;
  name: string;
  running: boolean;
  left: number;
  /** A running clock is paused because the computer is idle. */
  idle?: boolean;
}

export interface PcRun {
  from: string | number;
  to: string | number;
  /** Reason keys joined by "+". */
  why: string;
  app?: string | null;
  /** The stretch counted as use. */
  active: boolean;
  mins: number;
  /** Only keys and mouse in one app for an hour. */
  long?: boolean;
}

/** What the family's PC app saw of a kid today. */
export interface PcDay {
  pcs: { name: string }[];
  /** Oldest first. */
  runs: PcRun[];
  apps: { name: string; mins: number }[];
  inUseMins: number;
}
