import type { LearnQuestion, QuestionChoice, QuestionPart } from '../records';

/** Without a letter or a digit, a text is a picture. */
export const hasWords = (text: string) => /[a-z0-9]/i.test(text);

export const isSpoken = ({ say, label }: QuestionChoice) => hasWords(say ?? label);

export function isSpokenPart(part: QuestionPart): part is QuestionPart<'text' | 'big' | 'story'> {
  return (part.k === 'text' || part.k === 'big' || part.k === 'story') && part.say !== '';
}

/** The part and the choice that a line of `read` belongs to. The parts' lines come first, the choices' last. */
export function beingRead(
  { read, parts, choices }: Pick<LearnQuestion, 'read' | 'parts' | 'choices'>,
  line: number,
) {
  if (line < 0) return {};
  const spoken = choices.filter(isSpoken);
  return { part: parts.filter(isSpokenPart)[line], choice: spoken[line - (read.length - spoken.length)] };
}
