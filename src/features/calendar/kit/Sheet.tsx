import type { ReactNode } from 'react';
import { Sheet as BaseSheet } from '@/foundation/ui/overlay/Sheet';

interface Props {
  open: boolean;
  onClose: () => unknown;
  title: string;
  /** A form sits at the top and may use the full height, which leaves the most room above a keyboard. */
  form?: boolean;
  children: ReactNode;
}

export function Sheet({ open, form, ...sheet }: Props) {
  if (!open) return null;
  return (
    <BaseSheet
      {...sheet}
      anchor={form ? 'top' : 'center'}
      maxWidth={620}
      panelStyle={!form && { maxHeight: '92%' }}
    />
  );
}
