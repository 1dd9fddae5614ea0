export const SHORTEST_PIN = 4;
export const LONGEST_PIN = 6;
