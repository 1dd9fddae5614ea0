import { Text, View } from 'react-native';
import { Place, Places } from '@/foundation/ui/Places';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { playStation, stopMusic, useMusic } from './music';
import type { Station } from './records';

const TILE_WIDTH = 280;

export function StationTiles({ stations }: { stations: Station[] }) {
  const { now, buffering, paused } = useMusic();
  const status = buffering ? '… starting' : '▶ Playing · tap to stop';

  return (
    <Places least={TILE_WIDTH}>
      {stations.map((station) => {
        const current = station.id === now?.id && !paused;
        return (
          <Place key={station.id} least={TILE_WIDTH}>
            <Tap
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
          </Place>
        );
      })}
    </Places>
  );
}

const s = themed(() => ({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    flex: 1,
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
