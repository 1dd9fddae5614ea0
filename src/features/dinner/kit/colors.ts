/** The dinner kit's ten festive colours. */
export const COLORS = [
  '#E4572E',
  '#F2B134',
  '#2E7D4F',
  '#3A7CA5',
  '#7A3B69',
  '#F08A4B',
  '#5FAD56',
  '#D64161',
  '#4F6D7A',
  '#C9A227',
];
