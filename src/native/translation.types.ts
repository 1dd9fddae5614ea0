/** Keeps a page true while the browser translates it. Called once, before anything is drawn. */
export type FollowTranslation = () => void;
