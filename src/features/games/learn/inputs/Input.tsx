import type { ReactNode } from 'react';
import type { AnswerInput, InputKind } from '../records';
import { Baskets } from './Baskets';
import { BlockBuilder } from './BlockBuilder';
import { CoinBuilder } from './CoinBuilder';
import { OrderIt } from './OrderIt';
import type { InputProps } from './props';
import { SortIt } from './SortIt';
import { Tiles } from './Tiles';

const INPUTS: { [Kind in InputKind]: (props: InputProps<Kind>) => ReactNode } = {
  group: SortIt,
  order: OrderIt,
  tiles: Tiles,
  sort: Baskets,
  coins: CoinBuilder,
  blocks: BlockBuilder,
};

/** Give it the question's id as its key, so that every question starts empty. */
export function Input<Kind extends InputKind>(props: InputProps<Kind> & { input: AnswerInput<Kind> }) {
  const { kind } = props.input;
  const View: (props: InputProps<Kind>) => ReactNode = Object.hasOwn(INPUTS, kind)
    ? INPUTS[kind]
    : BlockBuilder;
  return <View {...props} />;
}
