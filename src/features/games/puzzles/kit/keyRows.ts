export const KEY_GAP = 6;
const SMALLEST_KEY = 46;

/** Keys shrink a little to stay on one row. Else they make even rows, so that none is left alone on the last. */
export function keyRows(count: number, wanted: number, room: number): { side: number; width: number } {
  const widthOf = (perRow: number, side: number) => perRow * (side + KEY_GAP) - KEY_GAP;
  const side = Math.min(wanted, Math.floor((room + KEY_GAP) / count) - KEY_GAP);
  if (side >= SMALLEST_KEY) return { side, width: widthOf(count, side) };

  const rows = Math.ceil(count / Math.floor((room + KEY_GAP) / (wanted + KEY_GAP)));
  return { side: wanted, width: widthOf(Math.ceil(count / rows), wanted) };
}
