import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { shuffled } from '../kit/random';
import { Bold } from '../kit/text';
import { dealPairs, signature } from './draws';
import { MemCard } from './MemCard';
import { Hint, NeedMore } from './notes';
import type { SpinProps } from './records';

const FEWEST = 3;
const MATCH_MS = 700;
const PEEK_MS = 900;

function Deck({ items, onResult }: SpinProps) {
  const [deck] = useState(() => dealPairs(items, shuffled));
  const [open, setOpen] = useState<number[]>([]);
  const later = useLater();
  const matched = open.length === 2 && new Set(open.map((i) => deck[i])).size === 1;

  function flip(i: number) {
    const [first, second] = open;
    const card = deck[i];
    if (!card || first === i || second !== undefined) return;
    setOpen([...open, i]);
    if (first === undefined) return;
    if (deck[first] === card) later(() => onResult(card), MATCH_MS);
    else later(() => setOpen([]), PEEK_MS);
  }

  return (
    <View role="group" aria-label="Cards" style={s.grid}>
      {deck.map((card, i) => (
        <View key={i} style={[s.place, deck.length > 8 ? s.fourAcross : s.threeAcross]}>
          <MemCard
            x={card}
            i={i}
            up={open.includes(i)}
            match={matched && open.includes(i)}
            onPress={() => flip(i)}
          />
        </View>
      ))}
    </View>
  );
}

export function MemoryGame({ items, onResult }: SpinProps) {
  if (items.length < FEWEST) return <NeedMore n={FEWEST} />;
  return (
    <View>
      <Hint>
        Flip two cards at a time. <Bold>The first pair you match is dinner.</Bold>
      </Hint>
      <Deck key={signature(items)} items={items} onResult={onResult} />
    </View>
  );
}

const s = StyleSheet.create({
  grid: { width: '100%', maxWidth: 440, alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap' },
  place: { padding: 4 },
  threeAcross: { width: '33.33%' },
  fourAcross: { width: '25%' },
});
