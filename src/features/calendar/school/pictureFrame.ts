import type { DayBox } from './records';

interface Size {
  width: number;
  height: number;
}

const MARGIN = 8;

/** Where the picture lies in the area: whole, or with one day's box as large as fits and in the middle. */
export function pictureFrame(area: Size, ratio: number, box?: DayBox) {
  const [x0, y0, x1, y1] = box ?? [0, 0, 1, 1];
  const [boxWidth, boxHeight] = [x1 - x0, y1 - y0];
  const width = Math.min(
    (area.width - 2 * MARGIN) / boxWidth,
    ((area.height - 2 * MARGIN) * ratio) / boxHeight,
  );
  const height = width / ratio;
  return {
    width,
    height,
    left: (area.width - width * boxWidth) / 2 - x0 * width,
    top: box ? (area.height - height * boxHeight) / 2 - y0 * height : MARGIN,
  };
}
