import { HUE } from '@/foundation/ui/colors';

/** The dinner kit's ten festive colours. */
export const COLORS = [
  HUE.tomato,
  HUE.gold,
  HUE.basil,
  HUE.sky,
  HUE.plum,
  HUE.apricot,
  '#5FAD56',
  '#D64161',
  HUE.slate,
  '#C9A227',
];
