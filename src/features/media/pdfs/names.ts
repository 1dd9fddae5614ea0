/** What a picked file is called in the reader. */
export const titleOfFile = (name: string) => name.replace(/\.pdf$/i, '') || 'PDF';

/** Anybody can type a route, so it may name only what a picker hands out, and none of the app's own files. */
export const isPickedAddress = (uri: string) => /^(content:\/\/|blob:)/.test(uri);

/** Empty when the address can't be read. */
export function hostName(url: string): string {
  return /^[a-z][a-z\d+.-]*:\/\/(?:[^/?#]*@)?([^/?#:]+)/i.exec(url)?.[1]?.toLowerCase() ?? '';
}
