import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pill } from './Pill';

type Pair = readonly [back: string, on: string];

export interface ArrowsProps {
  onStep: (by: 1 | -1) => unknown;
  /** What a screen reader says for the two. */
  spoken?: Pair;
  /** What they change, which it says after that. */
  of?: string;
  signs?: Pair;
  /** Whether there is nothing further back, or further on. */
  atStart?: boolean;
  atEnd?: boolean;
  /** The buttons' height. */
  size?: number;
  /** Stands between the two. */
  children?: ReactNode;
}

/** "‹" and "›", to go in a row around what they step through. They take every tap, however quickly it comes. */
export function Arrows({
  onStep,
  spoken,
  of,
  signs = ['‹', '›'],
  size = 44,
  children,
  ...ends
}: ArrowsProps) {
  function button(by: 1 | -1, at: 0 | 1, disabled?: boolean) {
    const isSign = signs[at].length === 1;
    return (
      <Pill
        rapid
        label={signs[at]}
        spoken={spoken?.[at]}
        also={[of]}
        minHeight={size}
        fontSize={isSign ? 20 : 15}
        disabled={disabled}
        style={[isSign ? s.sign : s.words, { minWidth: size }, disabled && s.off]}
        onPress={() => onStep(by)}
      />
    );
  }

  return (
    <>
      {button(-1, 0, ends.atStart)}
      {children}
      {button(1, 1, ends.atEnd)}
    </>
  );
}

const s = StyleSheet.create({
  sign: { paddingHorizontal: 0, paddingVertical: 0 },
  // Four of them and a time fit in a row on a small phone, with bigger text too.
  words: { paddingHorizontal: 8 },
  off: { opacity: 0.4 },
});
