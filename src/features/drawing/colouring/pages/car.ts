/*
 * Builds a car whose body is notched by its tyres, with the windows, headlight and hubs as regions
 * of their own above the road.
 */
import { cC, cP, cut } from '../cut';
import { C, H, inlaid, poly, rect, S, solids, type PageArt } from '../shapes';

export function car(): PageArt {
  const cabin = poly([
    [300, 300],
    [380, 200],
    [640, 200],
    [720, 300],
  ]);
  const leftWindow = poly([
    [340, 295],
    [395, 220],
    [500, 220],
    [500, 295],
  ]);
  const rightWindow = poly([
    [520, 295],
    [520, 220],
    [630, 220],
    [680, 295],
  ]);
  const body = cP([
    [180, 300],
    [820, 300],
    [820, 460],
    [180, 460],
  ]);
  const headlight = rect(760, 330, 50, 30);
  const axles = [330, 680];
  // The top of a tyre is at 470 − 70 = 400 and the body ends at 460, so each tyre bites 60 deep
  // into it.
  const tyre = (x: number) => cC(x, 470, 70);
  const hub = (x: number) => C(x, 470, 28);
  const regions = [
    S(rect(0, 560, 1000, 140)), // road
    H(C(140, 130, 60)), // sun
    ...inlaid(cabin, leftWindow, rightWindow),
    cut(body, axles.map(tyre), [headlight]),
    S(headlight),
    ...axles.map((x) => H(tyre(x), hub(x))),
    ...solids(...axles.map(hub)),
  ];
  const roadMarks = ['M60 640 H200', 'M400 640 H600', 'M800 640 H940'];
  return { regions, lines: roadMarks };
}
