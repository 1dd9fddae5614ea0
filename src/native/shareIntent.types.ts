/** The app's own Android module, which makes it a target of the system's share sheet. */
export interface ShareIntentModule {
  /** The text of a share that waits for the app. It then waits no more. */
  take(): string | null;
  addListener(event: 'onShare', listener: (share: { text: string }) => void): { remove(): void };
}
