export type Level = 'easy' | 'medium' | 'hard';

/** Any mode that is not known is played as easy. */
export const levelOf = (mode: string): Level => (mode === 'medium' || mode === 'hard' ? mode : 'easy');
