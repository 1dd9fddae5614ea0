export interface StoredFile {
  type: string;
  bytes: Uint8Array<ArrayBuffer>;
}

export const SAMPLE_SIZE = { width: 1600, height: 1200 };

export const SCENES = [
  { id: 'beach', caption: 'Sandcastle day', emoji: '🏰', sky: ['#5BB6E8', '#D8F1FB'], ground: '#EFD59B' },
  {
    id: 'camping',
    caption: 'First night in the tent',
    emoji: '⛺',
    sky: ['#27305F', '#E8896B'],
    ground: '#2F5340',
  },
  {
    id: 'puppy',
    caption: 'The neighbours’ puppy',
    emoji: '🐕',
    sky: ['#8ECDF0', '#F2FAE8'],
    ground: '#74B35C',
  },
  { id: 'birthday', caption: 'Ivy turns five', emoji: '🎂', sky: ['#F6A9C4', '#FFEFD6'], ground: '#C98B5A' },
  { id: 'bike', caption: 'No training wheels!', emoji: '🚲', sky: ['#F7C873', '#FFF4DC'], ground: '#8FA96B' },
  { id: 'snow', caption: '', emoji: '⛄', sky: ['#7E9CC4', '#DDE8F5'], ground: '#F7FAFD' },
];

/** A drawing that stands in for a photograph, sharp at any size. */
export function drawScene({ emoji, sky, ground }: (typeof SCENES)[number]): StoredFile {
  const { width, height } = SAMPLE_SIZE;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 400 300">
    <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset=".8" stop-color="${sky[1]}"/></linearGradient>
    <rect width="400" height="300" fill="url(#sky)"/>
    <circle cx="320" cy="70" r="26" fill="#FFF6D6"/>
    <path d="M0 215Q110 170 220 205T400 190V300H0Z" fill="${ground}"/>
    <text x="200" y="235" font-size="120" text-anchor="middle">${emoji}</text>
  </svg>`;
  return { type: 'image/svg+xml', bytes: new TextEncoder().encode(svg) };
}
