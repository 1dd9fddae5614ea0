import { useEffect } from 'react';
import type { UseScrollRest } from './useScrollRest.types';

/** Browsers don't report the end of a momentum scroll, so a pause this long counts as one. */
const PAUSE_MS = 80;
/** A mouse that moves less than this is clicking. */
const DRAG_FROM = 8;
/** A drag this long turns the page. */
const TURN_FROM = 60;

type OnRest = (offset: number) => void;

export const useScrollRest: UseScrollRest = (view, onRest) => {
  useEffect(() => {
    const scroller: unknown = view.current?.getScrollableNode();
    if (!(scroller instanceof HTMLElement)) return;
    const listening = new AbortController();
    const mouseIsDragging = dragByMouse(scroller, onRest, listening.signal);
    restOnPause(scroller, onRest, mouseIsDragging, listening.signal);
    return () => listening.abort();
  }, [view, onRest]);
  return {};
};

function restOnPause(scroller: HTMLElement, onRest: OnRest, held: () => boolean, signal: AbortSignal) {
  let touched = false;
  let pause: ReturnType<typeof setTimeout> | undefined;

  function waitForPause() {
    clearTimeout(pause);
    pause = setTimeout(() => !touched && !held() && onRest(scroller.scrollLeft), PAUSE_MS);
  }

  function lift() {
    touched = false;
    waitForPause();
  }

  // A touch ends on the element where it began, even when that has left the page meanwhile.
  function touch({ target }: TouchEvent) {
    touched = true;
    for (const type of ['touchend', 'touchcancel'])
      target?.addEventListener(type, lift, { passive: true, signal });
  }

  scroller.addEventListener('scroll', waitForPause, { passive: true, signal });
  scroller.addEventListener('touchstart', touch, { passive: true, signal });
  signal.addEventListener('abort', () => clearTimeout(pause));
}

/** Browsers scroll under a finger but not under a mouse. Returns a function that tells whether one is dragging. */
function dragByMouse(scroller: HTMLElement, onRest: OnRest, signal: AbortSignal): () => boolean {
  let grip: { x: number; offset: number } | undefined;
  let dragged = false;

  function take({ pointerType, button, clientX }: PointerEvent) {
    dragged = false;
    if (pointerType === 'mouse' && button === 0) grip = { x: clientX, offset: scroller.scrollLeft };
  }

  function move({ clientX }: PointerEvent) {
    if (!grip || (!dragged && Math.abs(grip.x - clientX) < DRAG_FROM)) return;
    dragged = true;
    getSelection()?.removeAllRanges();
    scroller.style.scrollSnapType = 'none';
    scroller.scrollLeft = grip.offset + grip.x - clientX;
  }

  function letGo({ clientX }: PointerEvent) {
    const from = grip;
    grip = undefined;
    if (!from || !dragged) return;
    const pulled = from.x - clientX;
    const turns = Math.abs(pulled) < TURN_FROM ? 0 : Math.sign(pulled);
    scroller.scrollLeft = from.offset + turns * scroller.clientWidth;
    scroller.style.scrollSnapType = '';
    onRest(scroller.scrollLeft);
    // The click that follows the release is swallowed; any later one, as from the keyboard, is meant.
    setTimeout(() => (dragged = false));
  }

  scroller.addEventListener('pointerdown', take, { signal });
  scroller.addEventListener('click', (click) => dragged && click.stopPropagation(), {
    capture: true,
    signal,
  });
  addEventListener('pointermove', move, { signal });
  addEventListener('pointerup', letGo, { signal });
  addEventListener('pointercancel', letGo, { signal });
  return () => !!grip && dragged;
}
