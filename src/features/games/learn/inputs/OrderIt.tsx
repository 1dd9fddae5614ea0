import { useState } from 'react';
import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Card } from '@/foundation/ui/layout';
import { c, themed } from '@/foundation/ui/theme';
import { orderAnswer, orderTap } from './arrange';
import { Item } from './Item';
import { wordsOf } from './labels';
import { CentredRow, DoneRow, Hint, Piece } from './pieces';
import type { InputProps } from './props';

/** Pictures go into numbered places, from first to last. */
export function OrderIt({ input: { items }, disabled, onDone, say }: InputProps<'order'>) {
  const [tapped, setTapped] = useState<number[]>([]);
  const toggle = (item: number) => setTapped(orderTap(tapped, item));

  function place(_: string, at: number) {
    const item = tapped[at] ?? -1;
    const label = items[item];
    return (
      <Piece
        key={at}
        label={label === undefined ? `Place ${at + 1}` : `Take back ${wordsOf(label)}`}
        lit={at === tapped.length}
        disabled={disabled || label === undefined}
        onPress={() => toggle(item)}
        style={[s.place, items.length > 3 && s.paired]}
      >
        <Text style={s.number}>{at + 1}</Text>
        {label === undefined ? <Text style={s.unknown}>?</Text> : <Item label={label} size="small" />}
      </Piece>
    );
  }

  function offer(label: string, item: number) {
    // A taken picture leaves a gap, so that a double tap can't land on its neighbour.
    if (tapped.includes(item)) return <View key={item} style={[s.offer, s.gap]} />;
    const take = () => {
      say(wordsOf(label));
      toggle(item);
    };
    return (
      <Piece key={item} label={wordsOf(label) || label} disabled={disabled} onPress={take} style={s.offer}>
        <Item label={label} />
      </Piece>
    );
  }

  return (
    <Card>
      <CentredRow style={s.row}>{items.map(place)}</CentredRow>
      <CentredRow style={s.row}>{items.map(offer)}</CentredRow>
      <Hint>Tap them in order. Tap a numbered one to take it back.</Hint>
      <DoneRow value={orderAnswer(tapped, items.length)} disabled={disabled} onDone={onDone} />
    </Card>
  );
}

const s = themed(() => ({
  row: { alignItems: 'stretch', gap: 8 },
  place: { flexGrow: 1, flexBasis: 96, maxWidth: 200, minHeight: 96, justifyContent: 'flex-start' },
  // On a phone, also a small one, four places are laid out two by two.
  paired: { flexBasis: 140 },
  number: { fontSize: 16, fontWeight: '900', color: HUE.ink },
  unknown: { fontSize: 36, fontWeight: '800', color: HUE.muted },
  offer: { flexGrow: 1, flexBasis: 140, maxWidth: 200, minHeight: 120 },
  gap: { borderRadius: 16, borderWidth: 3, borderStyle: 'dashed', borderColor: c.line },
}));
