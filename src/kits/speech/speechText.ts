const PIECE_MAX = 300;
/** A piece no longer than this is quick enough to make as one clip. */
const WHOLE_MAX = 140;
const SHORT_BEFORE = 40;
const SHORT_SENTENCE = 20;

/** All of an emoji that a voice would name, also its skin tone, and a flag's letters. Of a keycap the digit stays. */
const EMOJI = /\p{Extended_Pictographic}|(?![#*\d])\p{Emoji_Component}/gu;

/** The text without emoji, its white space tidied. */
export function speakable(text: string): string {
  return text.replace(EMOJI, '').replace(/\s+/g, ' ').trim();
}

/** The text in pieces of at most `max` units, cut after a sentence where it can be, else between words. */
export function pieces(text: string, max = PIECE_MAX): string[] {
  const result: string[] = [];
  let rest = text;
  while (rest.length > max) {
    const head = rest.slice(0, max + 1);
    const mark = Math.max(...['. ', '! ', '? '].map((end) => head.lastIndexOf(end)));
    const soft = mark > max / 3 ? mark + 1 : head.lastIndexOf(' ');
    const cut = soft > 0 ? soft : max;
    result.push(rest.slice(0, cut).trim());
    rest = rest.slice(cut).trim();
  }
  return rest ? [...result, rest] : result;
}

/** Splits a long piece into sentences, so that the first is heard sooner. Short sentences stay together. */
export function sentences(piece: string): string[] {
  if (piece.length <= WHOLE_MAX) return [piece];
  const result: string[] = [];
  const lines = piece.replace(/([.!?…]["”’)]?)\s+/g, '$1\n').split('\n');
  for (const sentence of lines.filter(Boolean)) {
    const before = result.at(-1);
    if (before && (before.length < SHORT_BEFORE || sentence.length < SHORT_SENTENCE)) {
      result[result.length - 1] = `${before} ${sentence}`;
    } else {
      result.push(sentence);
    }
  }
  return result;
}

/** What `speak` plays for these texts: one clip a part. */
export function speechParts(texts: string | readonly string[]): string[] {
  return [texts].flat().flatMap((text) => pieces(speakable(text)).flatMap(sentences));
}
