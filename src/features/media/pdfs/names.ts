/** What a picked file is called in the reader. */
export const titleOfFile = (name: string) => name.replace(/\.pdf$/i, '') || 'PDF';

/** Empty when the address can't be read. */
export function hostName(url: string): string {
  return /^[a-z][a-z\d+.-]*:\/\/(?:[^/?#]*@)?([^/?#:]+)/i.exec(url)?.[1]?.toLowerCase() ?? '';
}
