import { StyleSheet, Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Row } from '@/foundation/ui/layout';
import { PALE_YELLOW, STEEL } from '../../colors';
import type { PartFields } from '../../records';
import { stoneWidth } from './sizes';
import { usePictureWidth } from './usePictureWidth';

export function Stones({ stones }: PartFields['path']) {
  const width = stoneWidth(stones.length, usePictureWidth());
  return (
    <Row style={s.water}>
      {stones.map((number, i) => (
        <View
          key={i}
          style={[
            s.stone,
            { width, height: 0.7 * width },
            number === null && s.empty,
            i % 2 === 1 && s.lower,
          ]}
        >
          <Text style={[s.number, { fontSize: Math.min(34, 0.36 * width) }]}>{number ?? '?'}</Text>
        </View>
      ))}
    </Row>
  );
}

const STEP_DOWN = 18;

const s = StyleSheet.create({
  water: {
    justifyContent: 'center',
    alignItems: 'flex-start',
    paddingVertical: 16,
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: '#CDE7F0',
  },
  stone: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: 4,
    borderColor: STEEL,
    backgroundColor: '#B9BCC0',
  },
  empty: { borderColor: HUE.gold, backgroundColor: PALE_YELLOW },
  lower: { marginTop: STEP_DOWN },
  number: { fontWeight: '900', color: HUE.ink },
});
