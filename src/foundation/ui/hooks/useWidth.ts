import { useWindowDimensions } from 'react-native';
import { contentWidth } from '../pageWidth';
import { WIDTH } from '../widths';

/** Whether the window is at least as wide as the width of that name. */
export const useWidthFrom = (name: keyof typeof WIDTH): boolean => useWindowDimensions().width >= WIDTH[name];

/** Whether the window is a phone's. */
export const useNarrow = (): boolean => !useWidthFrom('pastPhone');

/** The width inside a page of normal width. */
export const usePageWidth = (): number => contentWidth(useWindowDimensions().width);
