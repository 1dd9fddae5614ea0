export type BackSource = 'button' | 'escape' | 'history';

/** Returns true when it took the Back, so that nothing else happens. */
export type BackListener = (source: BackSource) => boolean;

export type OnBack = (listener: BackListener) => () => void;

/** Has the browser ask before the tab is closed or reloaded, until the returned function is called. */
export type WarnBeforeClosing = () => () => void;

/**
 * Undoes each step through the browser's history that leaves `path` and was not called off, and tells
 * `onUndone`. Holds until the returned function is called.
 */
export type KeepAddress = (path: string, onUndone: () => void) => () => void;

/** Called once, before the router starts, so that `keepAddress` sees each step ahead of it. */
export type WatchHistory = () => void;
