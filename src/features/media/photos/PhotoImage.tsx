import { useMemo } from 'react';
import type { StyleProp } from 'react-native';
import { Image, type ImageSource, type ImageStyle } from 'expo-image';
import { authHeaders } from '@/foundation/server/api';
import { src } from './calls';
import type { PhotoFit, PhotoRef, PhotoSize } from './records';

interface Props {
  p: PhotoRef;
  size?: PhotoSize;
  fit?: PhotoFit;
  style?: StyleProp<ImageStyle>;
}

export function PhotoImage({ p, size, fit = 'cover', style }: Props) {
  // In the browser every new source record fetches the file again, so it is kept while it says the same.
  const request = JSON.stringify({ uri: src(p, size), headers: authHeaders() });
  const source = useMemo((): ImageSource => JSON.parse(request), [request]);
  return (
    <Image
      source={source}
      contentFit={fit}
      accessible
      accessibilityLabel={p.caption || 'Photo'}
      style={style}
    />
  );
}
