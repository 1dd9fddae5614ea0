/**
 * Draws the geography game's states and countries from us-atlas and world-atlas, and finds a point inside
 * each: `npx tsx scripts/make-maps.ts`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { geoConicEqualArea, geoNaturalEarth1, geoPath, type GeoProjection } from 'd3-geo';
import polylabel from 'polylabel';
import { format, resolveConfig } from 'prettier';
import { merge, transform } from 'topojson-client';
import { ANCHOR_OF, CONT_C } from '@/features/games/learn/geo/places';
import { STATE_NAMES } from '../dev-server/routes/games/learn/banks/states';
import { areaOf, isInside, pathOf, snapped, thinned, type Point, type Ring } from './outlines';

type Topology = Parameters<typeof merge>[0];
type Area = Extract<Topology['objects'][string], { type: 'MultiPolygon' }> & { properties: { name: string } };
type Atlas = Omit<Topology, 'objects'> & {
  objects: Record<string, { type: 'GeometryCollection'; geometries: Area[] }>;
};
type Shapes = Record<string, Ring[]>;

const OUTPUT = 'src/features/games/learn/geo/shapes.json';
const US_SCALE = 1227;
const ALASKA_SHRINK = 0.35;
/** In degrees: about half a unit of the US map. */
const US_TOLERANCE = 0.03;
/** Smaller islands, in square units, would be all outline. */
const SMALLEST_ISLAND = 1.5;
const ANTARCTICA_LIFT = 15;
const WORLD_FOOT = 474;
/** The atlas gives these no ISO number. */
const UNNUMBERED: Record<string, string> = { Kosovo: 'XK', Somaliland: 'SO', 'N. Cyprus': 'CY' };

const readAtlas = (file: string) => JSON.parse(readFileSync(require.resolve(file), 'utf8')) as Atlas;
const areasOf = (atlas: Atlas, layer: string) => atlas.objects[layer]?.geometries ?? [];

/** Thins the borders, not the states, so that neighbours keep one line between them. */
function withThinBorders(atlas: Atlas): Atlas {
  const arcs = atlas.arcs.map((arc) => {
    const toDegrees = transform(atlas.transform ?? null);
    const line = arc.map((step, i) => toDegrees(step, i > 0) as Point);
    return thinned(line, US_TOLERANCE);
  });
  return { ...atlas, arcs, transform: undefined };
}

/** Moves shapes together, so that their top left corner is at the point. */
function placed(shapes: Shapes, [left, top]: Point): Shapes {
  const points = Object.values(shapes).flat(2);
  const dx = left - Math.min(...points.map(([x]) => x));
  const dy = top - Math.min(...points.map(([, y]) => y));
  const moved = (ring: Ring) => ring.map(([x, y]): Point => [x + dx, y + dy]);
  return Object.fromEntries(Object.entries(shapes).map(([key, rings]) => [key, rings.map(moved)]));
}

function states(): Shapes {
  const atlas = withThinBorders(readAtlas('us-atlas/states-10m.json'));
  const albers = (meridian: number, parallels: Point, scale = US_SCALE) =>
    geoConicEqualArea().rotate([meridian, 0]).parallels(parallels).scale(scale);

  function drawn(keys: string[], projection: GeoProjection): Shapes {
    const ringsOf = (key: string) =>
      areasOf(atlas, 'states')
        .filter(({ properties }) => properties.name === STATE_NAMES[key])
        .flatMap((state) => merge(atlas, [state]).coordinates.flat())
        .map((ring) => ring.map((point) => projection(point as Point) as Point))
        .filter((ring) => areaOf(ring) >= SMALLEST_ISLAND);
    return Object.fromEntries(keys.map((key) => [key, ringsOf(key)]));
  }

  const lower = Object.keys(STATE_NAMES).filter((key) => key !== 'AK' && key !== 'HI');
  return {
    ...placed(drawn(lower, albers(96, [29.5, 45.5])), [73, 21]),
    ...placed(drawn(['AK'], albers(154, [55, 65], US_SCALE * ALASKA_SHRINK)), [2, 446]),
    ...placed(drawn(['HI'], albers(157, [8, 18])), [260, 506]),
  };
}

/** A locale's region is written in letters even when it was given as its ISO number. */
const countryKey = ({ id, properties }: Area) =>
  UNNUMBERED[properties.name] ?? new Intl.Locale(`und-${id}`).region ?? '';

function countries(): Shapes {
  const atlas = readAtlas('world-atlas/countries-110m.json');
  const areas = areasOf(atlas, 'countries');

  function ringsOf(key: string): Ring[] {
    const projection = geoNaturalEarth1()
      .scale(184.5)
      .translate([500, key === 'AQ' ? 256.5 - ANTARCTICA_LIFT : 256.5])
      .clipExtent([
        [0, 0],
        [1000, WORLD_FOOT],
      ]);
    const rings: Ring[] = [];
    const nothing = () => {};
    // Drawing through d3 cuts Russia and Fiji at the 180th meridian.
    const draw = geoPath(projection, {
      moveTo: (x, y) => rings.push([[x, y]]),
      lineTo: (x, y) => rings.at(-1)?.push([x, y]),
      beginPath: nothing,
      closePath: nothing,
      arc: nothing,
    });
    draw(
      merge(
        atlas,
        areas.filter((area) => countryKey(area) === key),
      ),
    );
    return rings;
  }

  return Object.fromEntries(areas.map(countryKey).map((key) => [key, ringsOf(key)]));
}

function grown(ring: Ring, factor: number): Ring {
  const [cx, cy] = polylabel([ring], 0.1);
  return ring.map(([x, y]) => [cx + (x - cx) * factor, cy + (y - cy) * factor]);
}

/** A place's path and dot. A place too small to hold a whole-number point is drawn a little larger. */
function finished(exact: Ring[]): { path: string; dot: Point } {
  const rings = exact.map(snapped).filter((ring) => Math.abs(areaOf(ring)) >= SMALLEST_ISLAND);
  const [mainland] = rings.toSorted((a, b) => areaOf(b) - areaOf(a));
  if (mainland) {
    const holes = rings.filter((ring) => areaOf(ring) < 0);
    const [x, y] = polylabel([mainland, ...holes], 0.1);
    const dot: Point = [Math.round(x), Math.round(y)];
    if (isInside(dot, rings)) return { path: rings.map(pathOf).join(''), dot };
  }
  return finished(exact.map((ring) => grown(ring, 1.1)));
}

function tablesOf(shapes: Shapes) {
  const paths: Record<string, string> = {};
  const dots: Record<string, Point> = {};
  for (const key of Object.keys(shapes).sort()) {
    const { path, dot } = finished(shapes[key] ?? []);
    paths[key] = path;
    dots[key] = dot;
  }
  return [paths, dots] as const;
}

async function main() {
  const [US, US_C] = tablesOf(states());
  const [WORLD, WORLD_C] = tablesOf(countries());
  for (const [continent, country] of Object.entries(ANCHOR_OF)) WORLD_C[country] = CONT_C[continent] as Point;

  const json = JSON.stringify({ US, US_C, WORLD, WORLD_C });
  writeFileSync(OUTPUT, await format(json, { ...(await resolveConfig(OUTPUT)), parser: 'json' }));
}

void main();
