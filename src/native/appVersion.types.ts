export interface AppVersion {
  version: string;
  /** "android", "ios" or "web". */
  platform: string;
  /** The installed package's build number; empty in the browser. */
  build: string;
}
