/** The browser's other tabs of the app, which share its sign-in. */
export interface OtherTabs {
  /** To be called after a sign-in or a sign-out, once the secure store holds what is true now. */
  tellSignInChanged(): void;
  /** Returns the function that stops listening. */
  onSignInChanged(listener: () => void): () => void;
}
