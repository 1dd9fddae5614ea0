import { readFileSync } from 'node:fs';
import path from 'node:path';
import { DAD, FAMILY, GRANDMA, GRANDPARENTS, MOM, NORA } from '../../demo';
import { draw, type Drawing } from './drawings';
import type { Upload } from './uploads';

const SHAPES = {
  landscape: { width: 1600, height: 1200 },
  portrait: { width: 1200, height: 1600 },
  square: { width: 1400, height: 1400 },
  panorama: { width: 2400, height: 1000 },
};

interface Sample {
  id: string;
  caption?: string;
  /** Nobody, for one that came from an old frame. */
  by?: { id: string; name: string };
  albumId?: string;
  fav?: boolean;
  file: () => Upload;
}

const photo =
  (shape: keyof typeof SHAPES, backdrop: Drawing['backdrop'], ...figures: Drawing['figures']) =>
  (): Upload => {
    const { width, height } = SHAPES[shape];
    const bytes = new TextEncoder().encode(draw({ backdrop, figures }, width, height));
    return { kind: 'photo', type: 'image/svg+xml', bytes, width, height, secs: null };
  };

function beachBall(): Upload {
  const bytes = new Uint8Array(readFileSync(path.join(__dirname, 'beachBall.webm')));
  return { kind: 'video', type: 'video/webm', bytes, width: 480, height: 270, secs: 4 };
}

// prettier-ignore
const PARKERS: Sample[] = [
  { id: 'beach', caption: 'Sandcastle day', by: MOM, albumId: 'summer', fav: true, file: photo('landscape', 'beach', ['🏰', 0.5, 0.4], ['🦀', 0.78, 0.1, -0.08], ['⛱️', 0.2, 0.26]) },
  { id: 'ball', caption: 'The runaway beach ball', by: DAD, albumId: 'summer', file: beachBall },
  { id: 'kite', caption: 'Theo’s kite, finally up', by: DAD, albumId: 'summer', file: photo('portrait', 'beach', ['🪁', 0.45, 0.36, 0.42], ['🏃', 0.58, 0.26]) },
  { id: 'camping', caption: 'First night in the tent', by: MOM, albumId: 'summer', fav: true, file: photo('landscape', 'dusk', ['🌲', 0.17, 0.36], ['⛺', 0.47, 0.38], ['🔥', 0.74, 0.14, -0.05]) },
  { id: 'lake', caption: 'The whole bay from the dunes', by: DAD, albumId: 'summer', file: photo('panorama', 'beach', ['🌴', 0.12, 0.5], ['⛵', 0.5, 0.26, 0.2], ['🐚', 0.8, 0.1, -0.06]) },
  { id: 'puppy', caption: 'The neighbours’ puppy', by: NORA, fav: true, file: photo('square', 'meadow', ['🐕', 0.5, 0.42], ['🎾', 0.17, 0.09, -0.04]) },
  { id: 'birthday', caption: 'Ivy turns five', by: MOM, albumId: 'birthdays', file: photo('landscape', 'party', ['🎈', 0.22, 0.24, 0.28], ['🎂', 0.5, 0.4], ['🎁', 0.79, 0.18]) },
  { id: 'balloons', caption: 'Nora’s twelfth', by: DAD, albumId: 'birthdays', file: photo('portrait', 'party', ['🎈', 0.3, 0.26, 0.38], ['🎉', 0.7, 0.2, 0.3], ['🧁', 0.5, 0.34]) },
  { id: 'bike', caption: 'No training wheels!', by: DAD, albumId: 'outside', file: photo('landscape', 'golden', ['🌳', 0.15, 0.36, 0.08], ['🚲', 0.55, 0.4]) },
  { id: 'butterfly', caption: 'It sat still for me', by: NORA, albumId: 'outside', file: photo('square', 'forest', ['🌼', 0.42, 0.36], ['🦋', 0.58, 0.26, 0.3]) },
  { id: 'pumpkins', caption: 'The heaviest one we could lift', by: MOM, albumId: 'outside', file: photo('landscape', 'autumn', ['🍁', 0.22, 0.13, 0.4], ['🎃', 0.5, 0.38], ['🍂', 0.76, 0.13]) },
  { id: 'snow', albumId: 'outside', file: photo('portrait', 'snow', ['❄️', 0.2, 0.12, 0.55], ['⛄', 0.5, 0.52]) },
];

// prettier-ignore
const GRANDPARENTS_PHOTOS: Sample[] = [
  { id: 'sunflowers', caption: 'Taller than Walter', by: GRANDMA, albumId: 'garden', file: photo('portrait', 'golden', ['🌻', 0.38, 0.56], ['👴', 0.76, 0.22]) },
  { id: 'tomatoes', caption: 'The first tomatoes', by: GRANDMA, albumId: 'garden', file: photo('landscape', 'meadow', ['🧺', 0.42, 0.34], ['🍅', 0.64, 0.16], ['🍅', 0.75, 0.12, -0.05]) },
  { id: 'robin', caption: 'Our robin is back', by: GRANDMA, albumId: 'garden', file: photo('square', 'forest', ['🏡', 0.3, 0.3, 0.1], ['🐦', 0.66, 0.3]) },
  { id: 'pie', caption: 'Not for sharing', by: GRANDMA, file: photo('landscape', 'autumn', ['🥧', 0.5, 0.4]) },
];

/** By household, newest first. */
export const SAMPLE_PHOTOS: Partial<Record<string, Sample[]>> = {
  [FAMILY.id]: PARKERS,
  [GRANDPARENTS.id]: GRANDPARENTS_PHOTOS,
};

export const SAMPLE_ALBUMS: Partial<Record<string, { id: string; name: string }[]>> = {
  [FAMILY.id]: [
    { id: 'summer', name: 'Summer trip' },
    { id: 'birthdays', name: 'Birthdays' },
    { id: 'outside', name: 'Out and about' },
  ],
  [GRANDPARENTS.id]: [{ id: 'garden', name: 'Our garden' }],
};
