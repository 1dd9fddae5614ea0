import { createStore } from 'zustand/vanilla';
import { messageOf } from '@/foundation/server/errors';
import type { MeasureImage } from '@/native/pdfPages.types';

interface Ports {
  render: (page: number, width: number) => Promise<string>;
  measure: MeasureImage;
  /** Lets go of an image that is no longer shown. */
  release: (image: string) => void;
}

interface Drawn {
  /** The image of each page that is drawn at the present width. */
  images: Record<number, string>;
  /** Height over width. It outlasts a zoom, so that the pages keep their places. */
  shapes: Record<number, number>;
  error: string;
}

interface Round {
  width: number;
  asked: Set<number>;
}

/** A phone draws them one after the other, so whatever was begun holds up the page where somebody stops. */
const MOST_AT_ONCE = 4;

/** Has each page drawn once for a width, when it or the page before it is in view. */
export function createPageScheduler(count: number, { render, measure, release }: Ports) {
  const state = createStore<Drawn>(() => ({ images: {}, shapes: {}, error: '' }));
  /** A new width begins a new round, and whatever arrives for an earlier one is thrown away. */
  let round: Round | null = null;
  let wanted: number[] = [];
  let underWay = 0;

  async function draw(page: number, mine: Round): Promise<void> {
    mine.asked.add(page);
    underWay++;
    try {
      const image = await render(page, mine.width);
      const size = await measure(image).catch(() => null);
      if (mine !== round || !size) return release(image);
      state.setState(({ images, shapes }) => ({
        images: { ...images, [page]: image },
        shapes: { ...shapes, [page]: size.height / size.width },
      }));
    } catch (failure) {
      if (mine === round) state.setState({ error: messageOf(failure) });
    } finally {
      underWay--;
      drawWanted();
    }
  }

  function drawWanted(): void {
    for (const page of wanted) {
      if (!round || underWay === MOST_AT_ONCE) return;
      if (page < count && !round.asked.has(page)) void draw(page, round);
    }
  }

  function clear(): void {
    round = null;
    Object.values(state.getState().images).forEach(release);
    state.setState({ images: {} });
  }

  /** Call it whenever the width or the pages in view change. */
  function show(width: number, inView: number[]): void {
    if (width !== round?.width) {
      clear();
      round = { width, asked: new Set() };
    }
    const first = inView.length > 0 ? inView : [0];
    wanted = [...first, ...first.map((page) => page + 1)];
    drawWanted();
  }

  return { state, show, clear };
}
