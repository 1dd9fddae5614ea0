import { Row } from '@/foundation/ui/layout';
import type { FitItem, HomeChip } from './chip';
import { ChipView, openChip } from './ChipView';

interface Props {
  items: readonly FitItem[];
  gap: number;
  onPress?: (chip: HomeChip) => void;
}

export function ChipRow({ items, gap, onPress = openChip }: Props) {
  if (items.length === 0) return null;
  return (
    <Row style={{ alignSelf: 'stretch', alignItems: 'flex-start', gap }}>
      {items.map((item) => (
        <ChipView key={item.chip.key} {...item} reach={gap / 2} onPress={onPress} />
      ))}
    </Row>
  );
}
