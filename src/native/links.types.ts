/** Opens an address outside the app. `inPlace` matters only in the browser: the same tab, not a new one. */
export type OpenAddress = (url: string, inPlace: boolean) => Promise<void>;
