/** What a browser draws around the app: scroll bars, its own bars, and the page before the app has loaded. */
export interface PageTheme {
  paint(dark: boolean, ground: string): void;
  /** Whether the page was dark when it was last painted, also in an earlier visit. */
  wasDark(): boolean;
}
