import type { TextInputProps } from 'react-native';

type TypedText = Pick<TextInputProps, 'value' | 'onChangeText'>;

/** Gives the props with which a text box inside a portal leaves alone what is being typed. */
export type UseTypedText = (given: TypedText) => TypedText;
