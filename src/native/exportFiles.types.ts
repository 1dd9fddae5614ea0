import type { View } from 'react-native';

type SaveOutcome = 'opened' | 'downloaded' | 'shared';

/** Hands a file to the user in the way that the device has for it. */
export type SaveFile = (bytes: Uint8Array<ArrayBuffer>, name: string, type?: string) => Promise<SaveOutcome>;

/** Offers what the vector drawings inside a view show as a PNG. `width` and `height` are their own units. */
export type SavePng = (host: View | null, width: number, height: number, name: string) => Promise<void>;

export const NOTHING_TO_SAVE = 'Nothing to save.';
