import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { router } from 'expo-router';
import { HelpButton } from '@/features/help/HelpButton';
import { t } from '@/foundation/language/t';
import { READY } from '@/foundation/session/features';
import type { MeRecord } from '@/foundation/session/records';
import { SmallBtn } from '../kit/SmallBtn';
import type { Units } from '../kit/units';
import { showsTile, type HomeTile } from '../tiles/tileOrder';
import { TilePages } from '../tiles/TilePages';
import { TurnControls } from '../who/TurnControls';
import { AdminBtn, SignOutBtn } from './buttons';

const TURN_CHIP_WIDTH = 190;

interface Props extends Units {
  me: MeRecord;
  column: ReactNode;
  tiles: readonly HomeTile[];
}

export function WideHome({ me, column, tiles, vw, vh }: Props) {
  const rowHeight = Math.max(46, 6 * vh);
  return (
    <View style={[s.page, { paddingHorizontal: 4 * vw, gap: 4 * vw }]}>
      <View style={[s.left, { paddingVertical: 6 * vh }]}>{column}</View>
      <View style={[s.right, { paddingVertical: Math.max(8, 1.6 * vh) }]}>
        <View style={[s.corner, { height: rowHeight }]}>
          <SignOutBtn me={me} />
          {showsTile('assistant', me, true) && (
            <SmallBtn label={`💬 ${t('Ask Hobri')}`} onPress={() => router.push(READY.assistant)} />
          )}
          <AdminBtn me={me} />
          <HelpButton box={s.help} />
        </View>
        <TilePages
          tiles={tiles}
          vw={vw}
          vh={vh}
          rowHeight={rowHeight}
          right={<TurnControls me={me} wide />}
          keepFree={me.turn && me.me ? TURN_CHIP_WIDTH : 0}
        />
      </View>
    </View>
  );
}

const s = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  left: { flex: 4 },
  right: { flex: 7 },
  corner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    marginBottom: 6,
  },
  help: { marginLeft: 0 },
});
