/** Sky above, sky at the horizon, far hills, ground, and the sun or moon. */
const BACKDROPS = {
  beach: ['#5BB6E8', '#D8F1FB', '#3A9BC9', '#EFD59B', '#FFF6D6'],
  meadow: ['#8ECDF0', '#F2FAE8', '#A5D08A', '#74B35C', '#FFF1B8'],
  forest: ['#A9D8D0', '#EEF7E4', '#5E9670', '#3F7A52', '#FFF8D9'],
  dusk: ['#27305F', '#E8896B', '#4A4A6B', '#2F5340', '#FFF6D6'],
  party: ['#F6A9C4', '#FFEFD6', '#F7C9A3', '#C98B5A', '#FFF6D6'],
  golden: ['#F7C873', '#FFF4DC', '#D9BE6C', '#A9A95B', '#FFFDF2'],
  autumn: ['#F2B880', '#FDEBD3', '#D98A4E', '#A8683A', '#FFF6D6'],
  snow: ['#7E9CC4', '#DDE8F5', '#C5D6EA', '#F7FAFD', '#F4F8FF'],
} as const;

/** An emoji, how far across it stands, and its size. Both are shares of the picture, and so is `lift` off the ground. */
export type Figure = [emoji: string, across: number, size: number, lift?: number];

export interface Drawing {
  backdrop: keyof typeof BACKDROPS;
  figures: Figure[];
}

/** A landscape with figures in it, as SVG. It stands in for a photograph or a book's plate, sharp at any size. */
export function draw({ backdrop, figures }: Drawing, width: number, height: number): string {
  const [above, horizon, hills, ground, sun] = BACKDROPS[backdrop];
  const unit = Math.min(width, height);
  const people = figures.map(
    ([emoji, across, size, lift = 0]) =>
      `<text x="${across * width}" y="${(0.82 - lift) * height}" font-size="${size * unit}" text-anchor="middle">${emoji}</text>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
    <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${above}"/><stop offset=".7" stop-color="${horizon}"/></linearGradient>
    <rect width="100%" height="100%" fill="url(#sky)"/>
    <circle cx="82%" cy="18%" r="${0.08 * unit}" fill="${sun}"/>
    <g transform="scale(${width / 100} ${height / 100})">
      <path d="M0 62Q18 50 40 60T100 54V100H0Z" fill="${hills}"/>
      <path d="M0 74Q28 62 55 70T100 67V100H0Z" fill="${ground}"/>
    </g>
    ${people.join('')}
  </svg>`;
}
