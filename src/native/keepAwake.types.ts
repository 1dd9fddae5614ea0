/** Keeps the screen on until the returned function is called. Where the device can't, nothing happens. */
export type KeepAwake = (tag: string) => () => void;
