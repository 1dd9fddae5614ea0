import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Btn } from './Btn';
import { useNarrow } from './hooks/useWidth';

/** A button with a line of a page to itself. It fills that line only on a phone. */
export function LoneBtn(props: Omit<ComponentProps<typeof Btn>, 'style'>) {
  return <Btn {...props} style={!useNarrow() && s.compact} />;
}

const s = StyleSheet.create({ compact: { alignSelf: 'flex-start', minWidth: 200 } });
