/** Home Assistant's attributes and answers can hold anything, so they are read through these. */

export function textOf(value: unknown): string {
  return typeof value === 'string' ? value : '';
}

export function finiteOrNull(value: unknown): number | null {
  return typeof value === 'number' && Number.isFinite(value) ? value : null;
}

/** A finite number, or a text that reads as one. Unlike `Number`, an empty value is not zero. */
export function readNumber(value: unknown): number | null {
  return finiteOrNull(typeof value === 'string' && value.trim() ? Number(value) : value);
}
