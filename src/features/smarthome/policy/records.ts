/** Every entity is named by its key (see `entityKey`), so the server learns nothing about the house. */

export type Viewer = 'grownup' | 'screen' | 'kid';

export interface DoorbellRule {
  triggers: string[];
  /** A person seen at the door counts as a ring too. */
  person: boolean;
  motion: boolean;
  /** Without one, the doorbell's own camera shows. */
  camera?: string | null;
  /** Shown when the first camera's picture does not come. */
  fallback?: string | null;
  kids: boolean;
  screens: boolean;
}

export interface AnnounceRule {
  mode: 'none' | 'google' | 'speakers';
  speakers: string[];
  /** Without one, the first text-to-speech entity speaks. */
  tts?: string | null;
  /** The device id of the kitchen screen that relays, or none for whichever is first. */
  relay?: string | null;
}

/** What grown-ups choose for the family. */
export interface FamilyChoices {
  kidControls: string[];
  kidCameras: string[];
  screenCameras: string[];
  doorbell: DoorbellRule;
  announce: AnnounceRule;
}

export interface HaPolicy extends Omit<FamilyChoices, 'doorbell' | 'announce'> {
  /** How the server counts the asker. */
  who?: Viewer | null;
  /** Which of the two parts of the policy are in use. */
  smartHome: boolean;
  cameras: boolean;
  doorbell?: DoorbellRule | null;
  announce?: AnnounceRule | null;
}

/** A grown-up's PIN, typed on a kid's own phone and already accepted by the server. */
export interface GrownupApproval {
  grownupId: string;
  pin: string;
}

/** What a grown-up's PIN unlocks. */
export type GateKind = 'action' | 'settings';

export const MAX_TRIGGERS = 6;
export const MAX_SPEAKERS = 10;

export const DEFAULT_DOORBELL: DoorbellRule = {
  triggers: [],
  person: false,
  motion: false,
  camera: null,
  fallback: null,
  kids: false,
  screens: true,
};

export const DEFAULT_ANNOUNCE: AnnounceRule = { mode: 'none', speakers: [], tts: null, relay: null };
