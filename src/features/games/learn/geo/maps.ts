import { HUE } from '@/foundation/ui/colors';
import { CONT_C, CONTINENT_OF, OCEAN_C, US_VIEW, WORLD_VIEW } from './places';
// Written by scripts/make-maps.ts.
import drawn from './shapes.json';

type Shapes = Record<string, string>;
type Dots = Record<string, readonly number[]>;

export const US: Shapes = drawn.US;
export const US_C: Dots = drawn.US_C;
export const WORLD: Shapes = drawn.WORLD;
export const WORLD_C: Dots = drawn.WORLD_C;

export const PICK_COLORS = [HUE.sky, '#E9B10E', '#9B4F96', HUE.apricot];

interface MapKind {
  view: string;
  shapes: Shapes;
  dots: Dots;
  /** In view-box units, like `leastDot`. */
  outline: number;
  leastDot: number;
  dotFactor: number;
  /** In pixels. */
  widest: number;
}

const COUNTRIES: MapKind = {
  view: WORLD_VIEW,
  shapes: WORLD,
  dots: WORLD_C,
  outline: 0.6,
  leastDot: 12,
  dotFactor: 1,
  widest: 960,
};

const KINDS: Record<string, MapKind> = {
  us: { view: US_VIEW, shapes: US, dots: US_C, outline: 1.2, leastDot: 13, dotFactor: 1, widest: 880 },
  cont: { ...COUNTRIES, dots: CONT_C },
  ocean: { ...COUNTRIES, dots: OCEAN_C, dotFactor: 1.4 },
};

const SIDE_MARGINS = 32;
/** What the page needs above and below the map. */
const REST_OF_PAGE = 290;
const LEAST_HEIGHT = 300;
const DOT_PIXELS = 11;

export const kindOf = (map: string): MapKind => KINDS[map] ?? COUNTRIES;

/** The keys of the shapes that make up a place. An ocean is only its dot. */
export function partsOf(map: string, place: string): string[] {
  if (map === 'ocean') return [];
  if (map === 'cont') return Object.keys(WORLD).filter((country) => CONTINENT_OF[country] === place);
  return Object.hasOwn(kindOf(map).shapes, place) ? [place] : [];
}

export function tapPoint(map: string, place: string): readonly number[] | undefined {
  const { dots } = kindOf(map);
  return Object.hasOwn(dots, place) ? dots[place] : undefined;
}

/** The map's size in pixels, and in view-box units its own size and a dot's radius. */
export function mapSize(map: string, room: { width: number; height: number }) {
  const { view, widest, leastDot, dotFactor } = kindOf(map);
  const [, , viewWidth = 0, viewHeight = 0] = view.split(' ').map(Number);
  const tallest = Math.max(LEAST_HEIGHT, room.height - REST_OF_PAGE);
  const width = Math.round(Math.min(room.width - SIDE_MARGINS, widest, (tallest * viewWidth) / viewHeight));
  return {
    width,
    height: Math.round((width * viewHeight) / viewWidth),
    viewWidth,
    viewHeight,
    dot: Math.max(leastDot, Math.round((DOT_PIXELS * viewWidth) / width)) * dotFactor,
  };
}
