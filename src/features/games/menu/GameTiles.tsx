import { router } from 'expo-router';
import { Row } from '@/foundation/ui/layout';
import { Tile } from '@/foundation/ui/Tile';
import type { GameTile } from './tiles';

export function GameTiles({ tiles }: { tiles: GameTile[] }) {
  return (
    <Row>
      {tiles.map(({ route, ...tile }) => (
        <Tile key={route} {...tile} height={136} onPress={() => router.navigate(route)} />
      ))}
    </Row>
  );
}
