import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { quietly } from '@/foundation/quietly';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { Picture } from '@/foundation/ui/Picture';
import type { FlattenedProps } from './Flattened.types';

/** Time for the drawing to be painted after it was laid out. */
const SETTLE_MS = 60;

/** A square drawing that is replaced by a bitmap of itself, which a slow device can rotate smoothly. */
export function Flattened({ size, viewBox, children }: FlattenedProps) {
  const drawing = useRef<Svg>(null);
  const [picture, setPicture] = useState<{ uri: string; shown: boolean }>();
  const later = useLater();

  function flatten() {
    if (picture) return;
    quietly(() =>
      drawing.current?.toDataURL((png) => setPicture({ uri: `data:image/png;base64,${png}`, shown: false })),
    );
  }

  return (
    <View style={{ width: size, height: size }} onLayout={() => later(flatten, SETTLE_MS)}>
      {!picture?.shown && (
        <Svg ref={drawing} width={size} height={size} viewBox={viewBox}>
          {children}
        </Svg>
      )}
      {picture && (
        <Picture
          source={{ uri: picture.uri }}
          contentFit="fill"
          cachePolicy="none"
          onLoad={() => setPicture({ ...picture, shown: true })}
          onError={() => setPicture(undefined)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}
