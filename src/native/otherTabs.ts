import type { OtherTabs } from './otherTabs.types';

/** An app runs only once. */
export const otherTabs: OtherTabs = { tellSignedOut() {}, onSignedOut: () => () => {} };
