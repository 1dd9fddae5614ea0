import { Text, View } from 'react-native';
import { themed } from '@/foundation/ui/theme';
import { Cover } from './Cover';
import { dinnerPalette, HEAD } from './look';

export function Thumb({ image, letter, size = 58 }: { image?: string; letter?: string; size?: number }) {
  return (
    <View aria-hidden style={[s.frame, { width: size, height: size }]}>
      {image ? <Cover address={image} /> : <Text style={s.letter}>{letter}</Text>}
    </View>
  );
}

/** A picture across the whole width. */
export function WidePicture({ image, height }: { image: string; height: number }) {
  return (
    <View aria-hidden style={[s.frame, s.wide, { height }]}>
      <Cover address={image} />
    </View>
  );
}

const s = themed(() => {
  const { line2, faint } = dinnerPalette();
  return {
    frame: {
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: 12,
      backgroundColor: line2,
    },
    wide: { width: '100%', borderRadius: 18 },
    letter: { ...HEAD, fontSize: 21, color: faint },
  };
});
