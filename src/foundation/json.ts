/** Null when the text is missing or not JSON. */
export function parseJson(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return null;
  }
}

/** The texts of a stored list; none when it is missing or damaged. */
export function parseTexts(text: string | null | undefined): string[] {
  const list = parseJson(text);
  return Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];
}

/** An object with fields, and not a list. */
export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
