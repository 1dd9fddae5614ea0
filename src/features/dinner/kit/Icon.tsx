import Svg, { Path } from 'react-native-svg';

const ring = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

/** A box with corners of radius 2. */
const box = (x: number, y: number, w: number, h: number) =>
  `M${x + 2} ${y}h${w - 4}a2 2 0 0 1 2 2v${h - 4}a2 2 0 0 1 -2 2h${4 - w}a2 2 0 0 1 -2 -2v${4 - h}a2 2 0 0 1 2 -2z`;

const DINNER_ICONS = {
  decide: `${ring(12, 12, 9)} M12 3v9l5.5 4.5`,
  week: `${box(3.5, 5, 17, 15.5)} M8 2.5v4 M16 2.5v4 M3.5 10h17 M7.5 15h1 M11.5 15h1 M15.5 15h1`,
  recipes: `${box(4.5, 3, 15, 18)} M8.5 9h7 M8.5 13.5h4.5`,
  places: `M12 21.5C7.5 17 5 13.4 5 9.8a7 7 0 0 1 14 0c0 3.6-2.5 7.2-7 11.7z ${ring(12, 9.8, 2.4)}`,
  shopping: `M2.5 4h2.8l2.6 11.5h10.4L20.8 7.5H6.2 ${ring(9.3, 19.7, 1.2)} ${ring(17, 19.7, 1.2)}`,
  pantry: `${box(4, 2.5, 16, 19)} M4 8.8h16 M4 15.2h16 M11 5.7h2 M11 12h2 M11 18.3h2`,
  home: 'M3 11.5L12 3.5l9 8 M5.5 9.5v11h13v-11 M10 20.5v-6h4v6',
  out: 'M4.5 3v5a3 3 0 0 0 6 0V3 M7.5 3v18 M18.5 21V3c-2.8 1.8-4 5.5-4 10.5h4',
};

export type IconName = keyof typeof DINNER_ICONS;

export function Icon({ name, size = 24, color }: { name: IconName; size?: number; color: string }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path
        d={DINNER_ICONS[name]}
        fill="none"
        stroke={color}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
