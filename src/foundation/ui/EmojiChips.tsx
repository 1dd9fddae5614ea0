import { Chip } from './Chip';
import { OneOf, type OneOfProps } from './OneOf';
import { c } from './theme';

interface Props extends Omit<OneOfProps<string>, 'options'> {
  emoji: readonly string[];
}

/** For a picture that can't be left out, or that is several emoji wide. They go in a `ChipRow`. */
export function EmojiChips({ emoji, ...choice }: Props) {
  const options = emoji.map((one) => [one, one] as const);
  return <OneOf as={Chip} look={{ small: true, color: c.mustard }} options={options} {...choice} />;
}
