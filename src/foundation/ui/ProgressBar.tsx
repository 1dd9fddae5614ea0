import { View } from 'react-native';
import { c, themed } from './theme';

/** `label` is for screen readers. */
export function ProgressBar({ label, percent }: { label: string; percent: number }) {
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuenow={percent}
      aria-valuemin={0}
      aria-valuemax={100}
      style={s.track}
    >
      <View style={[s.fill, { width: `${percent}%` }]} />
    </View>
  );
}

const s = themed(() => ({
  track: { height: 20, overflow: 'hidden', borderRadius: 10, backgroundColor: c.line },
  fill: { height: '100%', borderRadius: 10, backgroundColor: c.basil },
}));
