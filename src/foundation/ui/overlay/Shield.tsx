import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeout } from '../hooks/useTimeout';
import type { Layer } from './layers';
import { Overlay } from './Overlay';

const DRUMMING_ON_MS = 1200;

/**
 * Takes every tap at first, for what comes up by itself. A child who still drums on a game must neither press its
 * buttons nor close it unread.
 */
export function Shield({ layer }: { layer: Layer }) {
  const [up, setUp] = useState(true);
  useTimeout(() => setUp(false), DRUMMING_ON_MS);
  return (
    up && (
      <Overlay layer={layer}>
        <View style={StyleSheet.absoluteFill} />
      </Overlay>
    )
  );
}
