/**
 * Home Assistant counts the wrong keys that an address shows it, and may shut that address out after a handful until
 * somebody edits a file there. So a key that it refused is not shown to it again while the app runs, whoever asks.
 */
export const refusedKeys = new Set<string>();

/**
 * The keys of connections that have ended. Home Assistant closes them when it ends a key, so the cameras wait until it
 * has taken the key again.
 */
export const doubtedKeys = new Set<string>();
