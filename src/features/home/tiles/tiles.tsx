import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { router } from 'expo-router';
import { Tap } from '@/foundation/ui/Tap';
import { c, scaledSize, themed } from '@/foundation/ui/theme';
import type { Units } from '../kit/units';
import { countTileUse } from '../today/calls';
import type { HomeTile } from './tileOrder';

function go({ key, route }: HomeTile) {
  if (!route) return;
  countTileUse(key);
  router.push(route);
}

interface Props {
  tile: HomeTile;
  /** The side of the disc under the icon. */
  disc: number;
  style: StyleProp<ViewStyle>;
  labelStyle: StyleProp<TextStyle>;
  subStyle: StyleProp<TextStyle>;
}

function TileButton({ tile, disc, style, labelStyle, subStyle }: Props) {
  return (
    <Tap
      label={tile.label}
      also={[tile.sub]}
      disabled={tile.soon}
      onPress={() => go(tile)}
      pressedOpacity={0.85}
      style={[s.tile, style, { backgroundColor: c[tile.color] }, tile.soon && s.soon]}
    >
      <View aria-hidden style={[s.disc, { flexBasis: disc }]}>
        <Text allowFontScaling={false} style={{ fontSize: 0.56 * disc }}>
          {tile.icon}
        </Text>
      </View>
      <Text numberOfLines={2} style={[s.label, labelStyle]}>
        {tile.label}
      </Text>
      <Text numberOfLines={3} style={[s.sub, subStyle]}>
        {tile.sub}
      </Text>
    </Tap>
  );
}

export function SmallTile({ tile }: { tile: HomeTile }) {
  return <TileButton tile={tile} disc={42} style={s.small} labelStyle={s.smallLabel} subStyle={s.smallSub} />;
}

export function BigTile({ tile, vw, vh, labelSize }: Units & { tile: HomeTile; labelSize: number }) {
  const subSize = scaledSize(Math.min(1.15 * vw, 2.2 * vh));
  const subLine = Math.round(1.25 * subSize);
  return (
    <TileButton
      tile={tile}
      disc={Math.min(4.8 * vw, 7 * vh)}
      style={[s.big, { paddingVertical: 2.6 * vh, paddingHorizontal: 1.5 * vw }]}
      labelStyle={{ fontSize: labelSize, lineHeight: 1.08 * labelSize }}
      // Two lines high also where it takes one, so that the labels of a row line up.
      subStyle={{ marginTop: 0.6 * vh, fontSize: subSize, lineHeight: subLine, minHeight: 2 * subLine }}
    />
  );
}

const s = themed(() => ({
  tile: { justifyContent: 'flex-end', overflow: 'hidden' },
  soon: { opacity: 0.45 },
  disc: {
    // On a low tile with a long label, it shrinks and stays round.
    flexShrink: 1,
    aspectRatio: 1,
    alignSelf: 'flex-start',
    marginBottom: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: 'rgba(255, 255, 255, 0.24)',
  },
  label: { fontWeight: '800', color: '#fff' },
  sub: { fontWeight: '600', color: '#fff', opacity: 0.92 },
  small: { flexGrow: 1, flexBasis: '45%', minHeight: 110, padding: 16, borderRadius: 20 },
  smallLabel: { marginTop: 8, fontSize: 22 },
  smallSub: { marginTop: 3, fontSize: 14 },
  big: { flex: 1, borderRadius: 24 },
}));
