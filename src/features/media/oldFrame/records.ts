import type { OldFrameFile } from '@/native/orvoDevice.types';
import type { PhotoLimits } from '../photos/records';

type ImportPhase = 'idle' | 'looking' | 'checking' | 'running' | 'paused' | 'stopped' | 'done';

/** How the import stands. It is kept in memory only. */
export interface OldFrameImport {
  /** What the last listing said: "ok", "permission", "none", "unavailable" or another status. */
  found: string | null;
  files: number;
  phase: ImportPhase;
  msg: string | null;
  /** How many files this run planned to send. */
  todo: number;
  sent: number;
  /** Sent, and then answered as already there. */
  dup: number;
  /** Not sent, because the server has them. */
  already: number;
  tooBig: number;
  /** Refused as videos, in all runs. */
  videos: number;
  /** Refused as bad, in all runs. */
  failed: number;
  album: string | null;
  /** The server holds an import open. */
  open: boolean;
}

/** Why the server will never take a file. */
export type Refused = 'video' | 'bad';

/** What outlives a restart. */
export interface OldFrameStateFile {
  paused: boolean;
  /** By each file's `rel`. */
  tried: Record<string, Refused>;
}

export interface PlannedFile extends OldFrameFile {
  /** "YYYY-MM-DD". */
  takenAt: string | null;
  video: boolean;
}

export interface ImportPlan {
  todo: PlannedFile[];
  already: number;
  tooBig: { photos: number; videos: number };
}

export type SizeLimits = Pick<PhotoLimits, 'photoMB' | 'videoMB'>;

export interface PhotoImportRecord {
  album: string;
  open: boolean;
}

export interface ImportAnswer {
  import?: PhotoImportRecord | null;
}

export interface CheckAnswer {
  /** The digests that the server has already. */
  have: string[];
  limits?: SizeLimits;
}
