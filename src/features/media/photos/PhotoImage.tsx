import type { StyleProp } from 'react-native';
import type { ImageStyle } from 'expo-image';
import { authHeaders } from '@/foundation/server/api';
import { Picture } from '@/foundation/ui/Picture';
import { useGuardedFile } from '@/native/guardedFile';
import { src } from './calls';
import type { PhotoFit, PhotoRef, PhotoSize } from './records';

interface Props {
  p: PhotoRef;
  size?: PhotoSize;
  fit?: PhotoFit;
  style?: StyleProp<ImageStyle>;
  /** The file has arrived and can be drawn. */
  onLoad?: () => void;
}

export function PhotoImage({ p, size, fit = 'cover', style, onLoad }: Props) {
  return (
    <Picture
      source={useGuardedFile(src(p, size), authHeaders())}
      contentFit={fit}
      accessible
      accessibilityLabel={p.caption || 'Photo'}
      onLoad={onLoad}
      style={style}
    />
  );
}
