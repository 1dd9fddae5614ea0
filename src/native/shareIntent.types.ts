/** The app's own Android module, which makes it a target of the system's share sheet. */
export interface ShareIntentModule {
  /** Returns the text of a waiting share, and clears it. */
  take(): string | null;
  addListener(event: 'onShare', listener: (share: { text: string }) => void): { remove(): void };
}
