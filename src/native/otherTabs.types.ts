/** The browser's other tabs of the app, which share its sign-in. */
export interface OtherTabs {
  tellSignedOut(): void;
  /** Returns the function that stops listening. */
  onSignedOut(listener: () => void): () => void;
}
