import { ScrollView, useWindowDimensions } from 'react-native';
import { t } from '@/foundation/language/t';
import { HomeSheet } from '../kit/HomeSheet';
import { SmallBtn } from '../kit/SmallBtn';
import type { ChipLook, FitItem, HomeChip } from './chip';
import { ChipRow } from './ChipRow';
import { openChip } from './ChipView';

const LOOK: ChipLook = { size: 18, pad: [8, 14] };
/** The chips scroll by themselves within this share of the window, so that Close stays in sight. */
const MOST_OF_HEIGHT = 0.65;

/** Every chip, also those that the column has room for. */
export function MoreSheet({ items, onClose }: { items: readonly FitItem[]; onClose: () => void }) {
  const { height } = useWindowDimensions();

  function open(chip: HomeChip) {
    onClose();
    openChip(chip);
  }

  return (
    <HomeSheet label={t('All reminders')} maxWidth={720} onClose={onClose}>
      <ScrollView nestedScrollEnabled style={{ alignSelf: 'stretch', maxHeight: MOST_OF_HEIGHT * height }}>
        <ChipRow items={items.map((item) => ({ ...item, ...LOOK }))} gap={10} onPress={open} />
      </ScrollView>
      <SmallBtn label={t('Close')} onPress={onClose} />
    </HomeSheet>
  );
}
