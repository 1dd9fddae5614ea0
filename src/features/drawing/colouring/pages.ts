import { butterfly } from './pages/butterfly';
import { car } from './pages/car';
import { castle } from './pages/castle';
import { cat } from './pages/cat';
import { dino } from './pages/dino';
import { firetruck } from './pages/firetruck';
import { fish } from './pages/fish';
import { flower } from './pages/flower';
import { garden } from './pages/garden';
import { house } from './pages/house';
import { mandala } from './pages/mandala';
import { rocket } from './pages/rocket';
import { sea } from './pages/sea';
import { space } from './pages/space';
import { train } from './pages/train';
import type { PageArt } from './shapes';

export interface ColouringPage extends PageArt {
  /** Saved colourings store it, so it never changes. */
  key: string;
  name: string;
  icon: string;
}

/** A page's shapes are built on first use. */
function page(key: string, name: string, icon: string, build: () => PageArt): ColouringPage {
  let art: PageArt | undefined;
  return {
    key,
    name,
    icon,
    get regions() {
      return (art ??= build()).regions;
    },
    get lines() {
      return (art ??= build()).lines;
    },
  };
}

export const PAGES: readonly ColouringPage[] = [
  page('house', 'House', '🏠', house),
  page('fish', 'Fish', '🐟', fish),
  page('flower', 'Flower', '🌸', flower),
  page('rocket', 'Rocket', '🚀', rocket),
  page('cat', 'Cat', '🐱', cat),
  page('car', 'Car', '🚗', car),
  page('butterfly', 'Butterfly', '🦋', butterfly),
  page('castle', 'Castle', '🏰', castle),
  page('space', 'Space', '🛸', space),
  page('sea', 'Under the sea', '🐠', sea),
  page('dino', 'Dinosaur', '🦕', dino),
  page('garden', 'Garden', '🌻', garden),
  page('firetruck', 'Fire truck', '🚒', firetruck),
  page('mandala', 'Mandala', '💠', mandala),
  page('train', 'Train', '🚂', train),
];

/** The width of a page's printed lines. */
export const OUTLINE_WIDTH = 5;

export const pageByKey = (key: string | undefined) => PAGES.find((each) => each.key === key);

/** The index of the topmost region under a point, or −1. */
export function regionAt({ regions }: ColouringPage, x: number, y: number): number {
  return regions.findLastIndex((region) => region.t(x, y));
}

/** Every printed line of a page: its regions' outlines, then the lines that bound nothing. */
export const outlinesOf = ({ regions, lines }: ColouringPage) => [...regions.map(({ d }) => d), ...lines];
