import type { ScrollBarWidth } from './scrollBar.types';

export const scrollBarWidth: ScrollBarWidth = () => 0;
