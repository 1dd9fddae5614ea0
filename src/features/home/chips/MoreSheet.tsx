import { t } from '@/foundation/language/t';
import { HomeSheet } from '../kit/HomeSheet';
import { SmallBtn } from '../kit/SmallBtn';
import type { ChipLook, FitItem, HomeChip } from './chip';
import { ChipRow } from './ChipRow';
import { openChip } from './ChipView';

const LOOK: ChipLook = { size: 18, pad: [8, 14] };

/** Every chip, also those that the column has room for. */
export function MoreSheet({ items, onClose }: { items: readonly FitItem[]; onClose: () => void }) {
  function open(chip: HomeChip) {
    onClose();
    openChip(chip);
  }

  return (
    <HomeSheet label={t('All reminders')} maxWidth={720} onClose={onClose}>
      <ChipRow items={items.map((item) => ({ ...item, ...LOOK }))} gap={10} onPress={open} />
      <SmallBtn label={t('Close')} onPress={onClose} />
    </HomeSheet>
  );
}
