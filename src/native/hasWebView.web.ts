/** Most sites refuse to be framed, so the browser opens them in a tab of their own. */
export const hasWebView = (): boolean => false;
