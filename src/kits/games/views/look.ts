/** Game animations run on the native driver, so that they never wait for the script. */
export const ND = true;

/** These mark the same thing in both themes. Text on any of them is `DARK_INK`. */
export const DARK_INK = '#2B2118';
export const PRESSED = '#FFF0D9';
export const READING = '#FFF0B3';
export const RIGHT = '#E3F2E8';
export const WRONG = '#FBE3DF';
