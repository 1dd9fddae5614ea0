import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, type ScrollView } from 'react-native';
import { Bar, TB } from '../kit/tools';
import { CHARS } from './letters';
import { markOf, rowOf, type Place } from './progress';
import type { WritingStat } from './records';

interface Props {
  place: Place;
  rows: readonly WritingStat[];
  onPick: (place: Place) => void;
}

/** A button for each character of the set. The strip scrolls to keep the current one in sight. */
export function CharBar({ place: { set, index }, rows, onPick }: Props) {
  const strip = useRef<ScrollView>(null);
  const [length, setLength] = useState(0);
  const { width } = useWindowDimensions();
  const middle = (length * (index + 0.5)) / CHARS[set].length;
  useEffect(() => strip.current?.scrollTo({ x: Math.max(0, middle - width / 2) }), [middle, width]);

  return (
    <Bar ref={strip} onContentSizeChange={setLength}>
      {CHARS[set].map(({ ch }, each) => (
        <TB
          key={ch}
          label={ch + markOf(rowOf(rows, set, ch))}
          on={each === index}
          onPress={() => onPick({ set, index: each })}
        />
      ))}
    </Bar>
  );
}
