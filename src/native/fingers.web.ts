import type { FingerEvent, OnFingers } from './fingers.types';

const LONG_PRESS_MS = 1000;

export const onFingers: OnFingers = (listener) => {
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  const down = new Set<number>();
  let pressed: { on: EventTarget | null; at: number } | undefined;
  // Held weakly, since a screen that a click has closed would stay in memory with it.
  let clicked: WeakRef<EventTarget> | null = null;

  function tell(phase: FingerEvent['phase'], { clientX, clientY }: PointerEvent) {
    listener({ phase, x: clientX, y: clientY, count: down.size });
  }

  function press(event: PointerEvent) {
    if (event.button !== 0) return;
    // A primary pointer means no other finger is down, even if an earlier release was never reported.
    if (event.isPrimary) down.clear();
    down.add(event.pointerId);
    pressed = { on: event.target, at: Date.now() };
    tell('down', event);
  }

  function move(event: PointerEvent) {
    if (down.has(event.pointerId)) tell('move', event);
  }

  function lift(event: PointerEvent) {
    if (down.delete(event.pointerId)) tell('up', event);
  }

  /** The browser's own long-press menu would cancel the touch. Text boxes need it for pasting. */
  function keepMenuShut(event: Event) {
    const typing = event.target instanceof Element && event.target.matches('input, textarea');
    if (down.size > 0 && !typing) event.preventDefault();
  }

  /** A lifted finger clicks whatever is under it by then, such as what its long press has just opened. */
  function dropStrayClick(event: MouseEvent) {
    const long = pressed && Date.now() - pressed.at > LONG_PRESS_MS;
    if (long && event.detail > 0 && event.target !== pressed?.on) event.stopPropagation();
    pressed = undefined;
  }

  /** The second click of a pair would select text on whatever has come under it by then. */
  function selectOnlyWhatWasClicked(event: MouseEvent) {
    if (event.detail === 1) clicked = event.target && new WeakRef(event.target);
    else if (event.target !== clicked?.deref()) event.preventDefault();
  }

  document.addEventListener('pointerdown', press, options);
  document.addEventListener('pointermove', move, options);
  document.addEventListener('pointerup', lift, options);
  document.addEventListener('pointercancel', lift, options);
  document.addEventListener('contextmenu', keepMenuShut, options);
  document.addEventListener('click', dropStrayClick, options);
  document.addEventListener('mousedown', selectOnlyWhatWasClicked, options);
  return () => listening.abort();
};
