/** What the app did to a pretend Android's window. Plain data, so a journey can read it. */
export interface AndroidState {
  /** Null while the system's own setting holds. */
  brightness: number | null;
  barHidden: boolean;
  /** The settings pages and apps that were opened. */
  opened: string[];
}

declare global {
  /** Set by a journey before the app loads, to give the page Android's facilities. */
  var pretendAndroid: AndroidState | undefined;
}

export const android = globalThis.pretendAndroid;
