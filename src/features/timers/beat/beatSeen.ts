/** The ids of the runs that this device has shown since the app started. The shell opens the race by them. */
export const beatSeen = {
  opened: new Set<string>(),
  /** Left before the results came. */
  closed: new Set<string>(),
  /** Left on the results. */
  results: new Set<string>(),
};
