/** Settles once the screen has drawn what it has to, for work that nobody is waiting to see. */
export type WhenIdle = () => Promise<void>;
