/** "Manuals/Oven.PDF" of Android's "content://…/primary%3AManuals%2FOven.PDF". */
export function documentName(address: string): string {
  const last = address.slice(address.lastIndexOf('/') + 1);
  return decodeURIComponent(last).replace(/^.*:/s, '');
}
