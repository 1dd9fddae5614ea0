/** Asks Android for permission to read the device's shared storage. It settles when the person has answered. */
export type AskForStorage = () => Promise<void>;
