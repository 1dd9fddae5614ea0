/** Starts the app's scripts afresh. */
export type ReloadApp = (reason: string) => Promise<void>;
