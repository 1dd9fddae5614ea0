/** The brightness of the app's window. Where the device can't, nothing happens. */
export interface Brightness {
  /** From 0 to 1. */
  set(level: number): void;
  /** Lets the system's own setting hold again. */
  giveBack(): void;
}
