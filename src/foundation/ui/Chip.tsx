import { Pill, type PillProps } from './Pill';

/** A pill with larger words. */
export function Chip(
  props: Pick<PillProps, 'label' | 'spoken' | 'on' | 'onPress' | 'color' | 'rapid' | 'small' | 'style'>,
) {
  return <Pill fontSize={props.small ? undefined : 16} {...props} />;
}
