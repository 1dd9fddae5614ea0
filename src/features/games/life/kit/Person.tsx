import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import type { LifeLook } from '../records';
import { partOf } from '../rules/look';

const CAP = 'M22 50 Q22 18 50 18 Q78 18 78 50 Q72 32 50 32 Q28 32 22 50Z';
const SPIKES =
  'M22 46 L26 22 L34 34 L40 16 L48 32 L54 14 L60 32 L68 18 L70 34 L78 24 L78 46 Q66 32 50 32 Q34 32 22 46Z';
const CURLS = [26, 36, 46, 56, 66, 74];
const WITHOUT_CAP = ['bald', 'curly', 'spiky'];
const GLASSES = '👓';

/** The player's character. */
export function Person({ look, size = 120 }: { look: LifeLook; size?: number }) {
  const skin = partOf(look, 'skin');
  const hair = partOf(look, 'hair');
  const hairColor = partOf(look, 'hairColor');
  const accessory = partOf(look, 'acc');
  const top = accessory === GLASSES ? 0.3 * size : -0.04 * size;
  return (
    <View aria-hidden style={{ width: size, height: 1.4 * size }}>
      <Svg width={size} height={1.4 * size} viewBox="0 0 100 140">
        <G fill={hairColor}>
          {hair === 'long' && <Rect x={20} y={36} width={60} height={50} rx={12} />}
          {hair === 'braids' &&
            [16, 74].map((x) => <Rect key={x} x={x} y={46} width={10} height={40} rx={5} />)}
        </G>
        <Rect x={18} y={84} width={64} height={56} rx={18} fill={partOf(look, 'outfit')} />
        <Rect x={42} y={74} width={16} height={14} fill={skin} />
        <Circle cx={50} cy={52} r={28} fill={skin} />
        <Circle cx={40} cy={52} r={3.5} fill={HUE.ink} />
        <Circle cx={60} cy={52} r={3.5} fill={HUE.ink} />
        <Path d="M40 63 Q50 72 60 63" stroke={HUE.ink} strokeWidth={3} strokeLinecap="round" fill="none" />
        <Circle cx={34} cy={61} r={4} fill="#F28C8C" opacity={0.5} />
        <Circle cx={66} cy={61} r={4} fill="#F28C8C" opacity={0.5} />
        <G fill={hairColor}>
          {!WITHOUT_CAP.includes(hair) && <Path d={CAP} />}
          {hair === 'curly' && CURLS.map((x, i) => <Circle key={x} cx={x} cy={i % 2 ? 26 : 30} r={10} />)}
          {hair === 'spiky' && <Path d={SPIKES} />}
          {hair === 'bun' && <Circle cx={50} cy={14} r={10} />}
          {hair === 'pony' && <Ellipse cx={82} cy={44} rx={8} ry={16} />}
        </G>
      </Svg>
      {!!accessory && <Text style={[s.accessory, { top, fontSize: 0.3 * size }]}>{accessory}</Text>}
    </View>
  );
}

const s = StyleSheet.create({
  accessory: { position: 'absolute', left: 0, right: 0, textAlign: 'center', color: '#000' },
});
