/** An Android package that the family server offers. */
export interface AppRelease {
  versionCode: number;
  versionName: string;
  /** A path on the family server. */
  url: string;
}

/** The answer of GET /v1/app/latest. */
export interface LatestAnswer {
  apk?: AppRelease | null;
}
