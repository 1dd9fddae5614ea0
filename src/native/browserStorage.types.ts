/** The browser's local storage. The app on a device has none: there nothing is kept. No call fails. */
export interface BrowserStorage {
  get(key: string): string | null;
  set(key: string, value: string): void;
}
