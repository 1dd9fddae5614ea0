/** A trusted time, pinned to a reading of the monotonic clock. */
export interface ClockAnchor {
  at: number;
  mono: number;
  /** True when the time came from the server. Otherwise it is only a lower bound. */
  sure: boolean;
}

export interface SavedClock {
  t: number;
  el: number;
  boot: number | null;
  sure: boolean;
}

export interface CacheHeaders {
  age?: string | null;
  control?: string | null;
}

/** How far the device's clock may stray before we stop believing it. */
export const OFF_BY = 60_000;

const LONGEST_ROUND_TRIP = 15_000;
const EARLIEST = Date.UTC(2024, 0, 1);
const CACHEABLE = /max-age=[1-9]|immutable/i;

export function estimate(anchor: ClockAnchor, mono: number): number {
  return anchor.at + (mono - anchor.mono);
}

export function nowFrom(anchor: ClockAnchor | null, device: number, mono: number): number {
  if (!anchor) return device;
  const guess = estimate(anchor, mono);
  const behind = guess - device;
  return (anchor.sure ? Math.abs(behind) : behind) > OFF_BY ? guess : device;
}

/** How far the device's clock is behind (negative: ahead); 0 while it is believed. */
export function offBy(anchor: ClockAnchor | null, device: number, mono: number): number {
  return nowFrom(anchor, device, mono) - device;
}

/** Makes an anchor from an answer's "x-orvo-time". Null if the answer was slow or may have come from a cache. */
export function fromOrvoTime(
  header: string | null | undefined,
  start: number,
  end: number,
  { age, control }: CacheHeaders = {},
): ClockAnchor | null {
  const digits = header?.trim() ?? '';
  if (!/^\d{10,16}$/.test(digits) || age != null || CACHEABLE.test(control ?? '')) return null;
  const at = Number(digits);
  if (at < EARLIEST || end < start || end - start > LONGEST_ROUND_TRIP) return null;
  return { at, mono: (start + end) / 2, sure: true };
}

export function toSave(anchor: ClockAnchor, device: number, el: number, boot: number | null): SavedClock {
  return { t: nowFrom(anchor, device, el), el, boot, sure: anchor.sure };
}

export function readSaved(text: string | null): SavedClock | null {
  try {
    const { t, el, boot, sure } = JSON.parse(text ?? '');
    if (!Number.isFinite(t) || !Number.isFinite(el)) return null;
    return { t, el, boot: typeof boot === 'number' ? boot : null, sure: sure === true };
  } catch {
    return null;
  }
}

/** Within one boot the saved time is carried forward; after a reboot it is only a lower bound. */
export function restore(
  saved: SavedClock | null,
  device: number,
  mono: number,
  elapsed: number | null,
  boot: number | null,
): ClockAnchor | null {
  if (!saved) return null;
  const bootsAgree = boot === null || saved.boot === null || boot === saved.boot;
  const anchor =
    elapsed !== null && elapsed >= saved.el && bootsAgree
      ? { at: saved.t + (elapsed - saved.el), mono, sure: saved.sure }
      : { at: saved.t, mono, sure: false };
  return anchor.sure || anchor.at - device > OFF_BY ? anchor : null;
}

/** Only a frame's monotonic clock keeps counting while the app is suspended. */
export function afterResume(anchor: ClockAnchor | null, countsSleep: boolean): ClockAnchor | null {
  return countsSleep ? anchor : null;
}
