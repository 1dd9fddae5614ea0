const FLAG = '[\\u{1F1E6}-\\u{1F1FF}]{2}';
/** Accents, the emoji selector, keycaps, skin tones, and the letters of a region's flag. */
const ATTACHED = '[\\u0300-\\u036F\\uFE0F\\u20E3\\u{1F3FB}-\\u{1F3FF}\\u{E0020}-\\u{E007F}]';
/** What a reader takes for one sign. Hermes has no `Intl.Segmenter`. */
const SIGN = new RegExp(`${FLAG}|.(?:${ATTACHED}|\\u200D.)*`, 'gsu');

const signsOf = (text: string): string[] => text.match(SIGN) ?? [];

/** The start of the text, at most `most` UTF-16 units long. An emoji that doesn't fit is left out whole. */
export function cutText(text: string, most: number): string {
  if (text.length <= most) return text;
  let kept = '';
  for (const sign of signsOf(text)) {
    if (kept.length + sign.length > most) break;
    kept += sign;
  }
  return kept;
}

/** A field's new text, cut to fit. The cut falls on what was just typed, not on the words after the caret. */
export function typedWithin(typed: string, before: string, most: number): string {
  if (typed.length <= most) return typed;
  const [now, old] = [signsOf(typed), signsOf(before)];
  let tail = '';
  while (old.length > 0 && now.at(-1) === old.pop()) tail = now.pop() + tail;
  return cutText(now.join(''), most - tail.length) + tail;
}
