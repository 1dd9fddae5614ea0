import { router } from 'expo-router';
import { Place, Places } from '@/foundation/ui/Places';
import { Tile } from '@/foundation/ui/Tile';
import type { GameTile } from './tiles';

const TILE_WIDTH = 160;

export function GameTiles({ tiles }: { tiles: GameTile[] }) {
  return (
    <Places least={TILE_WIDTH}>
      {tiles.map(({ route, span, ...tile }) => (
        <Place key={route} least={TILE_WIDTH} span={span}>
          <Tile {...tile} height={136} onPress={() => router.navigate(route)} />
        </Place>
      ))}
    </Places>
  );
}
