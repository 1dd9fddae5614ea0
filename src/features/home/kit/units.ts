/** Hundredths of the window's width and height, by which the wide home screen sizes everything. */
export interface Units {
  vw: number;
  vh: number;
}
