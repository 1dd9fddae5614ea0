export interface OtherApp {
  label: string;
  pkg: string;
}

export interface OldFrameFile {
  rel: string;
  uri: string;
  /** Empty when the old app kept none. */
  md5: string;
  size: number;
  mtime: number;
}

export interface OldFramePhotos {
  /** "ok", "permission", or what went wrong. */
  status: string;
  files: OldFrameFile[];
}

/** Everything the newest Android module offers. Calls that return a text return "ok" on success. */
export interface FrameCalls {
  /** Milliseconds since boot, counting deep sleep. */
  elapsedRealtime(): number;
  /** Negative when not known. */
  bootCount(): number;
  isDeviceOwner(): boolean;
  setTime(epochMs: number): Promise<string>;
  timeZone(): string;
  setTimeZone(zone: string): Promise<string>;
  adbEnabled(): boolean;
  setAdb(on: boolean): Promise<void>;
  /** Gives up device ownership. */
  release(): Promise<void>;
  otherApps(): Promise<OtherApp[]>;
  installApk(fileUri: string): Promise<string>;
  oldFramePhotos(): Promise<OldFramePhotos>;
  /** From 0 to 1. */
  volume(stream: 'music'): number | null;
  setVolume(stream: 'music', level: number): boolean;
}

/** Scripts update over the air and the module does not, so any call may be missing. Any may throw. */
export type OrvoDeviceModule = Partial<FrameCalls>;
