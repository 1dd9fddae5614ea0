import { PALE } from '@/foundation/ui/colors';

/** Game animations run on the native driver, so that they never wait for the script. */
export const ND = true;

/** These mark the same thing in both themes. Text on any of them is `HUE.ink`. */
export const PRESSED = '#FFF0D9';
export const READING = '#FFF0B3';
export const RIGHT = PALE.mint;
export const WRONG = '#FBE3DF';
