/** Android's bar of Back, Home and Recents. No call fails. */
export interface NavigationBar {
  setHidden(hidden: boolean): void;
  /** Somebody swiped it in. */
  onShown(listener: () => void): () => void;
}
