import { StyleSheet, View } from 'react-native';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { Row } from '@/foundation/ui/layout';
import { PALE_YELLOW, PAPER, PAPER_LINE } from '../../colors';
import type { PartFields } from '../../records';
import { frameCell } from './sizes';
import { usePictureWidth } from './usePictureWidth';

export function TenFrames({ size, red, ring }: PartFields['frame']) {
  const side = frameCell(size, usePictureWidth());
  const disc = { width: side * 0.7, height: side * 0.7 };

  function cell(index: number) {
    const ringed = index >= red && index < (ring ?? 0);
    return (
      <View key={index} style={[s.cell, { width: side, height: side }, ringed && s.ringed]}>
        {index < red && <View style={[s.counter, disc]} />}
        {ringed && <View style={[s.ring, disc]} />}
      </View>
    );
  }

  return (
    <Row style={s.frames}>
      {range(size === 20 ? 2 : 1).map((frame) => (
        <View key={frame} style={s.frame}>
          {range(size === 5 ? 1 : 2).map((row) => (
            <View key={row} style={s.row}>
              {range(5).map((column) => cell(frame * 10 + row * 5 + column))}
            </View>
          ))}
        </View>
      ))}
    </Row>
  );
}

const s = StyleSheet.create({
  frames: { justifyContent: 'center', gap: 20 },
  frame: { borderWidth: 4, borderColor: HUE.ink, backgroundColor: PAPER },
  row: { flexDirection: 'row' },
  cell: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: PAPER_LINE },
  ringed: { backgroundColor: PALE_YELLOW },
  counter: { borderRadius: 999, backgroundColor: HUE.tomato },
  ring: { borderRadius: 999, borderWidth: 3, borderColor: HUE.gold },
});
