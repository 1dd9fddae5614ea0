/** One showing of one item. The same item coming round again is a new slide. */
export interface Slide {
  /** Counts the advances, and never goes back. */
  turn: number;
  /** Its file has arrived. */
  loaded: boolean;
}

/** The slide whose turn it is, and beneath it the last one that showed, until the new one covers it. */
interface Slides {
  current: Slide;
  beneath: Slide | null;
}

export const firstSlides = (turn: number): Slides => ({ current: { turn, loaded: false }, beneath: null });

/** A slide that never loaded is passed over, so the last good picture stays up however long an outage lasts. */
export function advanced({ current, beneath }: Slides): Slides {
  return { current: { turn: current.turn + 1, loaded: false }, beneath: current.loaded ? current : beneath };
}

export function loaded(slides: Slides, turn: number): Slides {
  return slides.current.turn === turn ? { ...slides, current: { turn, loaded: true } } : slides;
}

export function fadedIn(slides: Slides, turn: number): Slides {
  return slides.current.turn === turn ? { ...slides, beneath: null } : slides;
}

/** The slide that can be seen on top. */
export const inSight = ({ current, beneath }: Slides): Slide | null => (current.loaded ? current : beneath);
