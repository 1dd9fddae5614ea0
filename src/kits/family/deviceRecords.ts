import type { ClockFix } from '@/foundation/clock/trustedClock';

/** Any other kind counts as a phone. */
export type DeviceKind = 'frame' | 'pc' | 'phone';

/** A frame's remote setup, as the frame last reported it. */
export interface ReportedSetup {
  /** Hobri is the frame's device owner. */
  owner: boolean;
  /** Network debugging is on; null when the frame couldn't tell. */
  adb?: boolean | null;
  until?: string | null;
  clock?: ClockFix | null;
}

export interface DeviceRecord {
  id: string;
  name: string;
  kind: DeviceKind;
  /** The owner's name; none for a kitchen screen. */
  person?: string | null;
  person_id?: string | null;
  last_seen?: string | null;
  revoked_at?: string | null;
  setup?: ReportedSetup | null;
}

/** One of the staff who is helping the family right now. */
export interface SupportRow {
  name: string;
  until: string;
}

export interface DeviceList {
  devices: DeviceRecord[];
  support?: SupportRow[] | null;
}

export type SetupAction = 'open' | 'close' | 'release';

export type PairCodeKind = 'screen' | 'phone' | 'pc';

export interface ShownPairCode {
  /** The kid's name; empty for a kitchen screen. */
  name: string;
  code: string;
  kind: PairCodeKind;
}
