type Piece = string | number;

/**
 * A server path whose values each stay one segment (or one query value), whatever they hold:
 * path`/v1/lists/${id}/items`.
 */
export function path(fixed: TemplateStringsArray, ...values: Piece[]): string {
  return values.reduce<string>((text, value, i) => text + segment(value) + fixed[i + 1], fixed[0] ?? '');
}

/** "?a=1&b=2" of the values that are given, or the empty text when none is. */
export function query(values: Record<string, Piece | null | undefined>): string {
  const pairs = Object.entries(values).flatMap(([name, value]) =>
    value == null ? [] : [`${name}=${encode(value)}`],
  );
  return pairs.length ? `?${pairs.join('&')}` : '';
}

function segment(value: Piece): string {
  const encoded = encode(value);
  // URL parsers climb on "." and "..", and on their "%2E" spellings too, so these are escaped twice.
  return /^\.\.?$/.test(encoded) ? encoded.replaceAll('.', '%252E') : encoded;
}

/** Half an emoji would make `encodeURIComponent` throw. */
function encode(value: Piece): string {
  return encodeURIComponent(String(value).replace(/\p{Surrogate}/gu, '\uFFFD'));
}

/** Whether an id from outside may stand as it is in a path, or in a file's name. */
export const isPlainSegment = (id: string): boolean => /^[\w-][\w.-]{0,127}$/.test(id);
