import type { TextStyle } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { legible } from '@/foundation/ui/theme';
import type { Level } from './records';

const CALM = HUE.muted;
const WARNINGS: Partial<Record<Level, string>> = { expired: '#B91C1C', urgent: '#C2410C', soon: '#B7791F' };

export const levelColor = (level: Level): string => legible(WARNINGS[level] ?? CALM);

export function levelText(level: Level): TextStyle {
  return { color: levelColor(level), fontWeight: WARNINGS[level] ? '700' : '400' };
}
