import type { Drawable } from './drawable.types';

export const drawable: Drawable = (text) => text;
