import type { ScrollBarWidth } from '@/native/scrollBar.types';

export const scrollBarWidth: ScrollBarWidth = () => 0;
