import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { dotted } from '@/foundation/words';
import { ask } from '@/foundation/ui/overlay/ask';
import type { PhotoBinItem } from '../records';
import { nameOf } from './words';

interface Props {
  items: PhotoBinItem[];
  keepDays: number;
  onRestore: (id: string) => unknown;
  /** Left out for whoever may not empty it. */
  onEmpty?: () => unknown;
}

export function Bin({ items, keepDays, onRestore, onEmpty }: Props) {
  const [open, setOpen] = useState(false);
  if (items.length === 0) return null;

  async function emptyIfSure() {
    if (await ask('Delete these for good? This can’t be undone.', { danger: 'Delete' })) await onEmpty?.();
  }

  return (
    <>
      <Row>
        <Btn label={open ? 'Hide the bin' : `🗑 Bin (${items.length})`} onPress={() => setOpen(!open)} />
      </Row>
      {open && (
        <Section title={`Deleted (kept ${keepDays} days)`}>
          {items.map((item) => (
            <Row key={item.id} aria-label={nameOf(item)}>
              <P style={s.name}>
                {dotted(`${item.kind === 'video' ? '🎬' : '🖼️'} ${nameOf(item)}`, item.by)}
              </P>
              <Btn label="Bring back" onPress={() => onRestore(item.id)} />
            </Row>
          ))}
          {onEmpty && (
            <Row>
              <Btn kind="danger" label="Empty the bin now" onPress={emptyIfSure} />
            </Row>
          )}
        </Section>
      )}
    </>
  );
}

const s = StyleSheet.create({ name: { flex: 1 } });
