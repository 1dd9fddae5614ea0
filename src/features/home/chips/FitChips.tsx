import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { t } from '@/foundation/language/t';
import { Row } from '@/foundation/ui/layout';
import { darkNow } from '@/foundation/ui/theme';
import { chipsThatFit, fullHeight, moreFollows, type ChipMeasures } from '../column/fit';
import type { FitItem, HomeChip } from './chip';
import { ChipRow } from './ChipRow';
import { ChipView, openChip } from './ChipView';

interface Props {
  items: readonly FitItem[];
  /** The width of the box that the chips must fit. */
  width: number;
  height: number;
  gap: number;
  /** Gets the height that all chips would need, and null while that is being measured. */
  onFull: (height: number | null) => void;
  onMore: () => void;
}

const MORE_KEY = 'more';

function moreItem(items: readonly FitItem[], n: number): FitItem[] {
  const model = items.find(({ line }) => !line) ?? items[0];
  const chip: HomeChip = { key: MORE_KEY, text: t('+{n} more', { n }), tone: 'blue' };
  return model && n > 0 ? [{ ...model, chip, line: false }] : [];
}

/** As many chips as the box holds, and one that stands for the rest. */
export function FitChips({ items, width, height, gap, onFull, onMore }: Props) {
  const [generation, setGeneration] = useState(0);
  const [measured, setMeasured] = useState<ChipMeasures & { of: string }>();
  const layout = items.map(({ chip, size }) => [chip.key, chip.text, size]);
  const subject = JSON.stringify([generation, width, gap, darkNow(), layout]);

  const fresh = measured?.of === subject ? fullHeight(measured) : null;
  const full = items.length === 0 ? 0 : fresh;
  useEffect(() => onFull(full), [onFull, full]);

  // The old measurements are used until new ones arrive, so the chips don't blink when a text changes.
  const count = measured ? Math.min(items.length, chipsThatFit(measured, height, gap)) : 0;
  const hasRest = !!measured && moreFollows(measured, count, height);
  return (
    <>
      <MeasuringCopy
        key={subject}
        items={[...items, ...moreItem(items, 9)]}
        gap={gap}
        onMeasured={(measures) => setMeasured({ ...measures, of: subject })}
        onChanged={() => setGeneration(generation + 1)}
      />
      <ChipRow
        items={[...items.slice(0, count), ...moreItem(items, hasRest ? items.length - count : 0)]}
        gap={gap}
        onPress={(chip) => (chip.key === MORE_KEY ? onMore() : openChip(chip))}
      />
    </>
  );
}

interface CopyProps {
  /** The last one is the "+N more" chip. */
  items: readonly FitItem[];
  gap: number;
  onMeasured: (measures: ChipMeasures) => void;
  /** Called when a chip's size changes, as when a font loads. Browsers don't report chips that only moved. */
  onChanged: () => void;
}

function MeasuringCopy({ items, gap, onMeasured, onChanged }: CopyProps) {
  const { current: edges } = useRef(new Map<number, number>());
  const last = items.length - 1;

  function note(index: number, { nativeEvent: { layout } }: LayoutChangeEvent) {
    const underAnotherScreen = layout.height === 0;
    const edge = index === last ? layout.height : layout.y + layout.height;
    if (underAnotherScreen || edges.get(index) === edge) return;
    if (edges.has(index)) return onChanged();

    edges.set(index, edge);
    if (edges.size < items.length) return;
    const bottoms = items.slice(0, last).map((_, i) => edges.get(i) ?? 0);
    onMeasured({ bottoms, moreHeight: edges.get(last) ?? 0 });
  }

  return (
    <View aria-hidden style={s.copy}>
      <Row style={[s.row, { gap }]}>
        {items.map((item, i) => (
          <ChipView key={item.chip.key} {...item} onLayout={(event) => note(i, event)} />
        ))}
      </Row>
    </View>
  );
}

const s = StyleSheet.create({
  copy: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  row: { alignItems: 'flex-start' },
});
