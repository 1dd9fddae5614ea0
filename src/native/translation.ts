import type { FollowTranslation } from './translation.types';

/** Nothing translates an app. */
export const followTranslation: FollowTranslation = () => {};
