import type { Keyboard } from './keyboard.types';

const nothing = () => {};

export const keyboard: Keyboard = {
  form: {},
  submitButton: {},
  enterMovesOn: {},
  spacePresses: () => ({}),
  listen: () => nothing,
  focus: nothing,
  remember: () => nothing,
};
