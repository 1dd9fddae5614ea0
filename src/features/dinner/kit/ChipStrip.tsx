import { useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

const PAGE_MARGIN = 16;

/** One line of chips that slides sideways, from one edge of the page to the other. */
export function ChipStrip({ fromEnd, children }: { fromEnd?: boolean; children: ReactNode }) {
  const strip = useRef<ScrollView>(null);
  return (
    <View style={s.line}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() => fromEnd && strip.current?.scrollToEnd({ animated: false })}
        style={s.edgeToEdge}
        contentContainerStyle={s.chips}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const s = StyleSheet.create({
  line: { width: '100%' },
  edgeToEdge: { marginHorizontal: -PAGE_MARGIN },
  chips: { gap: 6, paddingHorizontal: PAGE_MARGIN },
});
