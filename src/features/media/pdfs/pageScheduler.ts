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

/** Has each page drawn once for a width, when it or the page before it comes into view. */
export function createPageScheduler(count: number, { render, measure, release }: Ports) {
  const state = createStore<Drawn>(() => ({ images: {}, shapes: {}, error: '' }));
  /** A new width begins a new round, and whatever arrives for an earlier one is thrown away. */
  let round: { width: number; asked: Set<number> } | null = null;

  async function draw(page: number): Promise<void> {
    const mine = round;
    if (!mine || page >= count || mine.asked.has(page)) return;
    mine.asked.add(page);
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
    for (const page of inView.length > 0 ? inView : [0]) {
      void draw(page);
      void draw(page + 1);
    }
  }

  return { state, show, clear };
}
