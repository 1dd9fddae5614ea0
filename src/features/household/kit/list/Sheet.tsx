import { Sheet as BaseSheet, type SheetProps } from '@/foundation/ui/overlay/Sheet';

interface Props extends Pick<SheetProps, 'title' | 'label' | 'onClose' | 'children'> {
  open?: boolean;
  bg?: string;
}

export function Sheet({ open = true, bg, ...sheet }: Props) {
  if (!open) return null;
  return <BaseSheet panelStyle={bg ? { backgroundColor: bg } : undefined} {...sheet} />;
}
