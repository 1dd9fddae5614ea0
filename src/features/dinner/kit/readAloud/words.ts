import { sum } from '@/foundation/sum';
import { speakable } from '@/kits/speech/speechText';

export const splitWords = (text: string): string[] => text.split(/\s+/).filter(Boolean);

/** The text in runs of blanks and of other characters, and which of those runs are spoken. */
export function wordsOf(text: string): { tokens: string[]; said: number[] } {
  const tokens = text.split(/(\s+)/).filter(Boolean);
  return { tokens, said: tokens.flatMap((token, place) => (speakable(token) ? [place] : [])) };
}

/** The word reached after that fraction of the text. Longer words take longer. */
export function wordAt(words: readonly string[], fraction: number): number {
  const weights = words.map((word) => word.length + 1);
  let ahead = fraction * sum(weights);
  for (const [place, weight] of weights.entries()) {
    if (weight > ahead) return place;
    ahead -= weight;
  }
  return Math.max(0, words.length - 1);
}

/** The word being said at `t`, given when each word starts. */
export function wordAtTime(starts: readonly number[], t: number): number {
  let word = 0;
  while ((starts[word + 1] ?? Infinity) <= t) word++;
  return word;
}
