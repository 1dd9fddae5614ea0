import { Text, useWindowDimensions, View } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import type { HaAccess } from '../client/rest';
import type { HaItem } from '../entities/records';
import { CamImage } from './CamImage';
import { GRID_GAP, refreshMs, STAGGER_MS, tileWidth } from './grid';
import { NoPicture } from './NoPicture';

interface Props {
  cfg: HaAccess;
  cameras: HaItem[];
  paused: boolean;
  onOpen: (camera: HaItem) => void;
}

const PICTURE_WIDTH = 480;

export function CameraGrid({ cfg, cameras, paused, onOpen }: Props) {
  const width = tileWidth(useWindowDimensions().width);
  const picture = { height: (width * 9) / 16 };
  return (
    <View style={s.grid}>
      {cameras.map((camera, place) => (
        <Tap
          key={camera.id}
          label={`${camera.name}, bigger`}
          onPress={() => onOpen(camera)}
          style={[s.tile, { width }]}
        >
          {camera.available ? (
            <CamImage
              cfg={cfg}
              id={camera.id}
              width={PICTURE_WIDTH}
              everyMs={refreshMs(cameras.length)}
              delayMs={place * STAGGER_MS}
              paused={paused}
              style={picture}
            />
          ) : (
            <NoPicture text="📷 Not available" style={picture} />
          )}
          <Text numberOfLines={1} style={s.name}>
            {camera.name}
          </Text>
        </Tap>
      ))}
    </View>
  );
}

const s = themed(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GRID_GAP },
  tile: {
    overflow: 'hidden',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  name: { padding: 12, fontSize: 16, fontWeight: '800', color: c.ink },
}));
