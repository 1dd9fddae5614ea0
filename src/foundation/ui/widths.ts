/** The window widths from which a layout changes. A view that measures its own room names its own limits. */
export const WIDTH = {
  /** Below this, even the header must give up its spare room. */
  phone: 380,
  /** Below this, the header and most pages take their phone form. */
  pastPhone: 480,
  smallTablet: 600,
  tablet: 700,
  /** A kitchen screen or a laptop: two things stand side by side. */
  wide: 900,
  extraWide: 1000,

  // Each of these follows from the size of what one screen shows.
  helpTitle: 500,
  fourPhotos: 520,
  twoPlantings: 650,
  updateBesideBack: 720,
  panelBesidePaper: 760,
  boardColumns: 820,
  threeCameras: 1100,
  nameBesidePager: 1150,
} as const;

/** The same for heights. */
export const HEIGHT = {
  /** Below this, a wide window is that of a phone held sideways. */
  pastPhone: 480,
  /** Below this, as on a small tablet, large pictures and panels would push their buttons out of sight. */
  roomy: 700,
} as const;
