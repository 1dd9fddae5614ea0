import type { OtherTabs } from './otherTabs.types';

/** A native app has no other tabs. */
export const otherTabs: OtherTabs = { tellSignInChanged() {}, onSignInChanged: () => () => {} };
