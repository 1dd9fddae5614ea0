import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMeasuredWidth } from '@/foundation/ui/hooks/useSize';
import { c } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { Status } from '../../kit/Status';
import { DIFFERENCES, makeTwins, PANEL, PANEL_GAP, panelScale } from './differences';
import { Ring, Scene } from './Scene';
import { useFinds } from './useFinds';

export function SpotDifference({ mode, onEnd }: GameProps) {
  const [twins] = useState(() => makeTwins(mode));
  const { found, tap } = useFinds(twins.diffs, () => onEnd({ result: 'win' }, 'All 5 found! 🎉'));
  const { width, onLayout } = useMeasuredWidth();
  const scale = panelScale(Math.floor(width));

  return (
    <View onLayout={onLayout} style={s.game}>
      <Status>{`${found.length} of ${DIFFERENCES} found`}</Status>
      <View style={s.panels}>
        {(['left', 'right'] as const).map((side) => (
          <Scene
            key={side}
            label={`the ${side} picture`}
            size={PANEL}
            scale={scale}
            items={twins[side]}
            onTap={tap}
          >
            {twins.diffs.map(
              (diff, i) => found.includes(i) && <Ring key={i} around={diff} color={c.tomato} scale={scale} />,
            )}
          </Scene>
        ))}
      </View>
    </View>
  );
}

const s = StyleSheet.create({
  game: { gap: 8 },
  panels: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: PANEL_GAP },
});
