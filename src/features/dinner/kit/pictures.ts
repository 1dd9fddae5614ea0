import { fileUrl } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';

const OWN_PICTURE = /\/v1\/dinner\/pics\/[\da-f]{32}\.jpg$/;

/** Whether the address names a picture that a family server keeps. */
export const ownPic = (address: string): boolean => OWN_PICTURE.test(address);

/** An own picture's address on our server, whatever host it was written with. Any other stays as it is. */
export function onOurServer(address: string): string {
  const ownPath = OWN_PICTURE.exec(address)?.[0];
  return ownPath ? fileUrl(ownPath) : address;
}

/** Changes with the picture, so that no cache shows the old one. */
function pictureKey(image: string): string {
  let hash = 0;
  for (let i = 0; i < image.length; i++) hash = (hash * 31 + image.charCodeAt(i)) | 0;
  return (hash >>> 0).toString(36);
}

/** Where to load a recipe's picture from. Only a full-size outside picture does not come from our server. */
export function recipePic({ id, image }: { id: string; image?: string | null }, thumb = false): string {
  if (!image) return '';
  if (!thumb && !ownPic(image)) return image;
  return fileUrl(
    path`/v1/dinner/recipes/${id}/image` + query({ v: pictureKey(image), s: thumb ? 'thumb' : null }),
  );
}

/** The token goes to the family server and nowhere else. */
export const isOurs = (address: string): boolean => address.startsWith(fileUrl('/'));

/** The letter that stands in for a missing picture. */
export function initial(name: string | null | undefined): string {
  if (!name) return '?';
  const [first = ''] = name.trim();
  return first.toUpperCase();
}
