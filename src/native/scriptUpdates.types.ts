/** Over-the-air updates of the app's scripts. Every call can fail. */
export interface ScriptUpdates {
  /** When the running update was made; null for the scripts that came with the package. */
  runningMadeAt(): number | null;
  /** `rollBack`: the server asks for the scripts that came with the package. */
  check(): Promise<{ available: boolean; rollBack: boolean }>;
  fetch(): Promise<{ isNew: boolean; madeAt: number | null }>;
  reload(): Promise<void>;
  /** The "channel" parameter that goes with every check. It outlasts a restart. */
  channel(): Promise<string | null>;
  setChannel(channel: string | null): Promise<void>;
}
