import { useMemo } from 'react';
import { View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { encode } from 'uqr';

const QUIET_ZONE = 4;

export function QR({ text, size = 260 }: { text: string; size?: number }) {
  const { side, squares } = useMemo(() => {
    const code = encode(text, { ecc: 'M', border: QUIET_ZONE });
    const dark = code.data.flatMap((row, y) => row.map((on, x) => (on ? `M${x} ${y}h1v1h-1z` : '')));
    return { side: code.size, squares: dark.join('') };
  }, [text]);

  return (
    <View accessible role="img" aria-label="QR code" style={{ width: size, height: size }}>
      <Svg width={size} height={size} viewBox={`0 0 ${side} ${side}`}>
        <Rect width={side} height={side} fill="#fff" />
        <Path d={squares} fill="#000" />
      </Svg>
    </View>
  );
}
