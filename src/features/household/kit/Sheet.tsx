import { Sheet as BaseSheet, type SheetProps } from '@/foundation/ui/overlay/Sheet';

/** The wide sheet of home care and the garden, shown for as long as it is mounted. */
export function Sheet(props: Pick<SheetProps, 'title' | 'onClose' | 'children'>) {
  return <BaseSheet maxWidth={760} {...props} />;
}
