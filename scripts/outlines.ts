/** Plane geometry for the maps: thinning a line, and writing rings as SVG path data. */
export type Point = [x: number, y: number];
export type Ring = Point[];

/** Positive for a ring that runs clockwise on screen. */
export function areaOf(ring: Ring): number {
  return edgesOf(ring).reduce((sum, [[x1, y1], [x2, y2]]) => sum + x1 * y2 - x2 * y1, 0) / 2;
}

const edgesOf = (ring: Ring) => ring.map((from, i) => [from, ring[(i + 1) % ring.length] ?? from] as const);

function distanceToSegment([x, y]: Point, [x1, y1]: Point, [x2, y2]: Point): number {
  const [dx, dy] = [x2 - x1, y2 - y1];
  const along = ((x - x1) * dx + (y - y1) * dy) / (dx * dx + dy * dy) || 0;
  const share = Math.max(0, Math.min(1, along));
  return Math.hypot(x - x1 - share * dx, y - y1 - share * dy);
}

/** Douglas and Peucker's method. It keeps both ends, so lines that met still meet. */
export function thinned(line: Point[], tolerance: number): Point[] {
  const [first, last] = [line[0], line.at(-1)];
  if (!first || !last || line.length < 3) return line;
  const distances = line.map((point) => distanceToSegment(point, first, last));
  const farthest = Math.max(...distances);
  if (farthest <= tolerance) return [first, last];
  const split = distances.indexOf(farthest);
  return [...thinned(line.slice(0, split + 1), tolerance), ...thinned(line.slice(split), tolerance).slice(1)];
}

/** The ring on whole units, without the corners that then coincide or lie on a straight edge. */
export function snapped(ring: Ring): Ring {
  const corners: Ring = [];
  for (const [x, y] of ring) {
    const point: Point = [Math.round(x), Math.round(y)];
    while (corners.length >= 2 && areaOf([...corners.slice(-2), point]) === 0) corners.pop();
    if (String(corners.at(-1)) !== String(point)) corners.push(point);
  }
  if (String(corners.at(-1)) === String(corners[0])) corners.pop();
  return corners;
}

/** "M404 155l-7 85-57-5z": an absolute start, then relative steps. */
export function pathOf(ring: Ring): string {
  const steps = edgesOf(ring)
    .slice(0, -1)
    .flatMap(([[x1, y1], [x2, y2]]) => [x2 - x1, y2 - y1]);
  return `M${ring[0]?.join(' ')}l${steps.join(' ').replaceAll(' -', '-')}z`;
}

/** The rings of path data that `pathOf` wrote. */
export function ringsOf(path: string): Ring[] {
  return (path.match(/M[^z]+/g) ?? []).map((text) => {
    const numbers = (text.match(/-?\d+/g) ?? []).map(Number);
    const ring: Ring = [];
    for (let i = 0; i < numbers.length; i += 2) {
      const [x, y] = ring.at(-1) ?? [0, 0];
      ring.push([x + (numbers[i] ?? 0), y + (numbers[i + 1] ?? 0)]);
    }
    return ring;
  });
}

/** By the even-odd rule. A point on the outline is not inside. */
export function isInside(point: Point, rings: Ring[]): boolean {
  const [x, y] = point;
  const edges = rings.flatMap(edgesOf);
  if (edges.some(([from, to]) => distanceToSegment(point, from, to) === 0)) return false;
  const crossed = edges.filter(
    ([[x1, y1], [x2, y2]]) => y1 > y !== y2 > y && x < x1 + ((y - y1) * (x2 - x1)) / (y2 - y1),
  );
  return crossed.length % 2 === 1;
}
