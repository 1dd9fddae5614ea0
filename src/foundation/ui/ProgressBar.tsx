import { View } from 'react-native';
import { clamp } from '../clamp';
import { c, themed } from './theme';

interface Props {
  /** For screen readers. */
  label: string;
  percent: number;
  color?: string;
  height?: number;
}

export function ProgressBar({ label, percent, color = c.basil, height = 20 }: Props) {
  const filled = clamp(percent, 0, 100);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuenow={Math.round(filled)}
      aria-valuemin={0}
      aria-valuemax={100}
      style={[s.track, { height }]}
    >
      <View style={[s.fill, { width: `${filled}%`, backgroundColor: color }]} />
    </View>
  );
}

const s = themed(() => ({
  track: { overflow: 'hidden', borderRadius: 999, backgroundColor: c.line },
  fill: { height: '100%', borderRadius: 999 },
}));
