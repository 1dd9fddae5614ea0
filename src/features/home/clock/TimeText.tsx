import { useState } from 'react';
import { StyleSheet, Text, View, type LayoutChangeEvent, type StyleProp, type TextStyle } from 'react-native';
import { useSize } from '@/foundation/ui/hooks/useSize';
import { emWidth, LETTER_SPACING, LINE_HEIGHT } from './timeSize';

interface Props {
  text: string;
  /** The largest font size. */
  size: number;
  style?: StyleProp<TextStyle>;
  align?: 'left' | 'center';
}

const SMALLEST = 8;
const MARGIN = 0.98;

/** One line, as large as `size` and the width of its box allow. */
export function TimeText({ text, size, style, align = 'left' }: Props) {
  const [{ width }, onBoxLayout] = useSize();
  // Corrects the width estimate for this font. It is valid only for the size and width it was measured at.
  const [correction, setCorrection] = useState({ size, width, factor: 1 });
  const factor = correction.size === size && correction.width === width ? correction.factor : 1;
  const fontSize = Math.max(SMALLEST, (width ? Math.min(size, width / emWidth(text)) : size) * factor);

  function shrinkToFit({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (width > 0 && layout.width > width + 1)
      setCorrection({ size, width, factor: factor * (width / layout.width) * MARGIN });
  }

  return (
    <View onLayout={onBoxLayout} style={[s.box, align === 'center' && s.centered]}>
      <Text
        // The key forces a new measurement when the box's width changes, even if the text's size doesn't.
        key={width}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.4}
        allowFontScaling={false}
        onLayout={shrinkToFit}
        style={[
          style,
          s.text,
          {
            fontSize,
            lineHeight: Math.round(LINE_HEIGHT * fontSize),
            letterSpacing: LETTER_SPACING * fontSize,
          },
        ]}
      >
        {text}
      </Text>
    </View>
  );
}

const s = StyleSheet.create({
  box: { alignSelf: 'stretch', flexDirection: 'row', overflow: 'hidden' },
  centered: { justifyContent: 'center' },
  // A browser would otherwise cut the line short, and its true width could not be measured.
  text: { flexShrink: 0, maxWidth: 100_000, paddingRight: 4, fontVariant: ['tabular-nums'] },
});
