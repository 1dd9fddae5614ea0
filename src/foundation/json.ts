/** Null when the text is missing or not JSON. */
export function parseJson(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return null;
  }
}

/** The texts of a stored list; none when it is missing or damaged. */
export function parseTexts(text: string | null): string[] {
  const list = parseJson(text);
  return Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];
}
