import { createHash, randomBytes } from 'node:crypto';
import type { Household } from '../../core/household';
import { refuse } from '../../core/refuse';
import { perHousehold } from '../../core/state';
import type { StoredFile } from '../media/uploads';

interface Kept {
  full: StoredFile;
  thumb: StoredFile;
}

const CLOTHS = ['#E9B44C', '#7FB7A4', '#E58B6F', '#8FB0D3', '#B9C979', '#D99AA8', '#C9A27E'];

/** The family's pictures, by file name. */
const picturesOf = perHousehold(() => new Map<string, Kept>());

const fileName = (address: string) => address.split('/').at(-1) ?? '';

function keep(household: Household, name: string, kept: Kept): string {
  picturesOf(household).set(`${name}.jpg`, kept);
  return `/v1/dinner/pics/${name}.jpg`;
}

/** A laid table seen from above: the first of the blank-separated emoji lies on the plate, the others beside it. */
function drawTable(foods: string, cloth: string | undefined, viewBox: string): StoredFile {
  const [dish, left = '🌿', right = '🧂'] = foods.split(' ');
  const plate = (x: number, y: number, r: number, food = '') =>
    `<circle cx="${x + 2}" cy="${y + 3}" r="${r}" opacity=".14"/><circle cx="${x}" cy="${y}" r="${r}" fill="#FFFDF8"/>
     <circle cx="${x}" cy="${y}" r="${r * 0.8}" fill="#F8F1E4"/>
     <text x="${x}" y="${y + r * 0.38}" font-size="${r * 1.1}" text-anchor="middle">${food}</text>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">
    <pattern id="checks" width="24" height="24" patternUnits="userSpaceOnUse" patternTransform="rotate(-8)">
      <rect width="24" height="24" fill="${cloth}"/>
      <path d="M0 0h24v12H0z" fill="#fff" opacity=".2"/><path d="M0 0h12v24H0z" fill="#fff" opacity=".2"/>
    </pattern>
    <rect x="-200" y="-80" width="400" height="160" fill="url(#checks)"/>
    ${plate(0, 0, 44, dish)}${plate(-78, -16, 22, left)}${plate(78, 16, 22, right)}
    ${plate(-146, 20, 18, right)}${plate(146, -20, 18, left)}
  </svg>`;
  return { type: 'image/svg+xml', bytes: new TextEncoder().encode(svg) };
}

/** Draws a picture that stands in for a photograph, and gives its path. */
export function keepDrawing(household: Household, foods: string): string {
  const name = createHash('md5').update(foods).digest('hex');
  const cloth = CLOTHS[parseInt(name.slice(0, 4), 16) % CLOTHS.length];
  return keep(household, name, {
    full: drawTable(foods, cloth, '-200 -80 400 160'),
    thumb: drawTable(foods, cloth, '-50 -50 100 100'),
  });
}

export function keepUpload(household: Household, file: StoredFile): string {
  return keep(household, randomBytes(16).toString('hex'), { full: file, thumb: file });
}

/** Lets another family see one of ours at the same path. */
export function copyPicture(address: string, from: Household, to: Household): void {
  const kept = picturesOf(from).get(fileName(address));
  if (kept) picturesOf(to).set(fileName(address), kept);
}

export function pictureAnswer(household: Household, address: string, size: keyof Kept = 'full'): Response {
  // The stand-in fetches nothing from outside, so an outside picture is an empty plate.
  const isOutside = /^https?:/.test(address) && !address.includes('/v1/dinner/pics/');
  const name = fileName(isOutside ? keepDrawing(household, '🍽️') : address);
  const { type, bytes } =
    picturesOf(household).get(name)?.[size] ?? refuse(404, 'That picture isn’t there any more.');
  return new Response(bytes, {
    headers: { 'Content-Type': type, 'Cache-Control': 'private, max-age=86400' },
  });
}
