/** What POST /v1/prefs changes, one at a time. */
export interface WritablePrefs {
  lang: string;
  tempUnit: 'F' | 'C';
}

/** The answer of GET /v1/prefs. */
export interface FamilyPrefs extends WritablePrefs {
  /** The name of the weather place. */
  place?: string | null;
  latitude?: number | null;
  longitude?: number | null;
}
