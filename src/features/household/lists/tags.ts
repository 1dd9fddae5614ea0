import { MAX_TAG_LENGTH, MAX_TAGS } from './records';

export function hasTag(tags: string[] | null | undefined, tag: string): boolean {
  const wanted = tag.toLowerCase();
  return !!tags?.some((own) => own.toLowerCase() === wanted);
}

/** The tags with one more at the end, unless it is empty, already there, or there is no room. */
export function withTag(tags: string[], tag: string): string[] {
  return !tag || hasTag(tags, tag) || tags.length >= MAX_TAGS ? tags : [...tags, tag];
}

export function tagFromTyping(typed: string): string {
  return typed.trim().replace(/[,#]/g, '').slice(0, MAX_TAG_LENGTH);
}
