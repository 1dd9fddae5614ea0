import { Text, View } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { playStation, stopMusic, useMusic } from './music';
import type { Station } from './records';

export function StationTiles({ stations }: { stations: Station[] }) {
  const { now, buffering } = useMusic();
  const status = buffering ? '… starting' : '▶ Playing · tap to stop';

  return (
    <View style={s.tiles}>
      {stations.map((station) => {
        const current = station.id === now?.id;
        return (
          <Tap
            key={station.id}
            label={`${current ? 'Stop' : 'Play'} ${station.name}`}
            onPress={current ? stopMusic : () => playStation(station)}
            style={[s.tile, current && s.currentTile]}
          >
            <Text style={s.emoji}>{station.emoji || '📻'}</Text>
            <View style={s.words}>
              <Text numberOfLines={2} style={[s.name, current && s.white]}>
                {station.name}
              </Text>
              <Text style={[s.status, current && s.white]}>{current ? status : 'Tap to play'}</Text>
            </View>
          </Tap>
        );
      })}
    </View>
  );
}

const s = themed(() => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    flexBasis: 280,
    minWidth: 200,
    maxWidth: 420,
    minHeight: 110,
    gap: 14,
    padding: 16,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  currentTile: { borderColor: c.plum, backgroundColor: c.plum },
  emoji: { fontSize: 48, color: c.ink },
  words: { flex: 1, gap: 4 },
  name: { fontSize: 20, fontWeight: '800', color: c.ink },
  status: { fontSize: 14, fontWeight: '700', color: c.muted },
  white: { color: '#fff' },
}));
