import { useState } from 'react';
import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { themed } from '@/foundation/ui/theme';
import { hasWords } from '../question/readLines';
import type { BasketWord } from '../records';
import { isAllPlaced, itemsIn, sortPut, sortStart, sortTakeBack } from './arrange';
import { basketValue } from './codes';
import { Bin, CentredRow, DoneRow, Hint, Piece } from './pieces';
import type { InputProps } from './props';

/** Words go into one of two baskets: first a tap on the word, then on its basket. */
export function Baskets({ input: { items, bins }, disabled, onDone, say }: InputProps<'sort'>) {
  const [placed, setPlaced] = useState(() => sortStart(items.length));
  const [selected, select] = useState<number>();

  const sayWord = (word: BasketWord) => word.say && say(word.say);

  function tapWord(word: BasketWord, item: number) {
    if (placed[item] !== null) return setPlaced(sortTakeBack(placed, item));
    if (item === selected) return select(undefined);
    select(item);
    sayWord(word);
  }

  function tapBasket(basket: BasketWord, index: number) {
    if (selected === undefined) return sayWord(basket);
    setPlaced(sortPut(placed, selected, index));
    select(undefined);
  }

  function chip(item: number) {
    const word = items[item] ?? { label: '' };
    return (
      <Piece
        key={item}
        label={word.say ?? word.label}
        lit={item === selected}
        disabled={disabled}
        onPress={() => tapWord(word, item)}
        style={s.chip}
      >
        <Text style={hasWords(word.label) ? s.word : s.picture}>{word.label}</Text>
      </Piece>
    );
  }

  function status() {
    if (selected !== undefined) return 'Now tap its basket.';
    return isAllPlaced(placed) ? 'All sorted!' : 'Tap a word, then its basket.';
  }

  return (
    <View style={s.input}>
      <View style={s.baskets}>
        {bins.map((basket, index) => (
          <Bin
            key={index}
            title={`🧺 ${basket.label}`}
            spoken={`Basket: ${basket.say ?? basket.label}`}
            lit={selected !== undefined}
            disabled={disabled}
            onPress={() => tapBasket(basket, index)}
            style={s.basket}
          >
            {itemsIn(placed, index).map(chip)}
          </Bin>
        ))}
      </View>
      <CentredRow style={s.pool}>{itemsIn(placed, null).map(chip)}</CentredRow>
      <Hint>{status()}</Hint>
      <DoneRow
        value={isAllPlaced(placed) ? basketValue(placed) : undefined}
        disabled={disabled}
        onDone={onDone}
      />
    </View>
  );
}

const s = themed(() => ({
  input: { gap: 14 },
  baskets: { flexDirection: 'row', gap: 12 },
  basket: { flexBasis: 0, minHeight: 190 },
  pool: { minHeight: 68 },
  chip: { minWidth: 72, minHeight: 60, paddingHorizontal: 14 },
  word: { fontSize: 28, fontWeight: '800', color: HUE.ink },
  picture: { fontSize: 44 },
}));
