export const radians = (degrees: number): number => (degrees * Math.PI) / 180;

/** The point at `radius` from (0, 0), `degrees` clockwise from twelve o'clock. */
export function clockPoint(degrees: number, radius: number): { x: number; y: number } {
  const angle = radians(degrees);
  return { x: radius * Math.sin(angle), y: -radius * Math.cos(angle) };
}
