import type { StyleProp, ViewStyle } from 'react-native';
import { MASK_DAYS } from '../clock/weekdayMask';
import { Btn } from './Btn';

interface Props {
  mask: number;
  /** With the pressed day's bit. */
  onFlip: (bit: number) => unknown;
  labelOf?: (name: string) => string;
  style?: StyleProp<ViewStyle>;
}

/** A button for each day of a weekday mask, to go in a `Row`. */
export function DayButtons({ mask, onFlip, labelOf = (name) => name, style }: Props) {
  return MASK_DAYS.map(({ name, bit }) => (
    <Btn key={name} label={labelOf(name)} on={!!(mask & bit)} style={style} onPress={() => onFlip(bit)} />
  ));
}
