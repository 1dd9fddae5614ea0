/** The side of a square board that fits the room. `width` is 0 until the room has been measured. */
export function fitSide(largest: number, reserve: number, width: number, windowHeight: number): number {
  return Math.max(240, Math.floor(Math.min(largest, width || largest, windowHeight - reserve)));
}

/** The width kept for a puzzle's side column in a wide window. */
export const SIDE = 340;
/** The height kept free above and below a puzzle in a wide window. */
export const RESERVE_WIDE = 262;

/** The side of a square puzzle. */
export function boardPx(
  width: number,
  windowHeight: number,
  wide: boolean,
  cap = 620,
  wideReserve = RESERVE_WIDE,
  narrowReserve = 330,
): number {
  const reserve = wide ? wideReserve : narrowReserve;
  return Math.max(220, Math.floor(Math.min(cap, width || cap, windowHeight - reserve)));
}
