/** Where the app is on the web, with no slash at its end. */
export type WebAddress = () => string;
