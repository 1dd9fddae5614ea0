/** Starts the work once no other tab of this browser is doing work of the same name. */
export type OneTabAtATime = <T>(name: string, work: () => Promise<T>) => Promise<T>;

/** Whether no tab is doing work of that name, nor waits to. */
export type NoTabIsAt = (name: string) => Promise<boolean>;
