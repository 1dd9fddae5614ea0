import type { Photo } from '../records';

/** One showing of one item. The same item coming round again is a new slide. */
export interface Slide {
  /** Counts the advances, and never goes back. */
  turn: number;
  /** It keeps its item when the list changes. None comes from an empty list. */
  item: Photo | undefined;
  /** Its file has arrived. */
  loaded: boolean;
}

/** The slide whose turn it is, and beneath it the last one that showed, until the new one covers it. */
export interface Slides {
  current: Slide;
  beneath: Slide | null;
}

const slideAt = (turn: number, items: Photo[]): Slide => ({
  turn,
  item: items[turn % items.length],
  loaded: false,
});

export const firstSlides = (turn: number, items: Photo[]): Slides => ({
  current: slideAt(turn, items),
  beneath: null,
});

/** A slide that never loaded is passed over, so the last good picture stays up however long an outage lasts. */
export function advanced({ current, beneath }: Slides, items: Photo[]): Slides {
  return { current: slideAt(current.turn + 1, items), beneath: current.loaded ? current : beneath };
}

export function loaded(slides: Slides, turn: number): Slides {
  return slides.current.turn === turn ? { ...slides, current: { ...slides.current, loaded: true } } : slides;
}

export function fadedIn(slides: Slides, turn: number): Slides {
  return slides.current.turn === turn ? { ...slides, beneath: null } : slides;
}

/** The slide that can be seen on top. */
export const inSight = ({ current, beneath }: Slides): Slide | null => (current.loaded ? current : beneath);
