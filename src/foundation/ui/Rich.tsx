import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { t } from '@/foundation/language/t';
import { P } from './text';

/** A paragraph in which each run between two "**" is bold. */
export function Rich({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  return (
    <P style={style}>
      {t(text)
        .split('**')
        .map((piece, i) =>
          i % 2 === 0 ? (
            piece
          ) : (
            <Text key={i} style={s.bold}>
              {piece}
            </Text>
          ),
        )}
    </P>
  );
}

const s = StyleSheet.create({ bold: { fontWeight: '800' } });
