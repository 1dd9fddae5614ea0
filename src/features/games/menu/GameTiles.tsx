import { router } from 'expo-router';
import { Place, Places } from '@/foundation/ui/Places';
import { Tile } from '@/foundation/ui/Tile';
import { useTileWidth } from '../kit/useTileWidth';
import type { GameTile } from './tiles';

export function GameTiles({ tiles }: { tiles: GameTile[] }) {
  const least = useTileWidth(160);
  return (
    <Places least={least}>
      {tiles.map(({ route, span, ...tile }) => (
        <Place key={route} least={least} span={span}>
          <Tile {...tile} height={136} onPress={() => router.navigate(route)} />
        </Place>
      ))}
    </Places>
  );
}
