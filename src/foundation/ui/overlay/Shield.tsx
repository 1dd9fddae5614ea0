import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeout } from '../hooks/useTimeout';
import type { Layer } from './layers';
import { Overlay } from './Overlay';

const DRUMMING_ON_MS = 1200;

/** True at first, while a tap may still be meant for what lies beneath the caller. */
export function useJustUp(): boolean {
  const [justUp, setJustUp] = useState(true);
  useTimeout(() => setJustUp(false), DRUMMING_ON_MS);
  return justUp;
}

/**
 * Takes every tap at first, for what comes up by itself. A child who still drums on a game must neither press its
 * buttons nor close it unread.
 */
export function Shield({ layer }: { layer: Layer }) {
  return (
    useJustUp() && (
      <Overlay layer={layer}>
        <View style={StyleSheet.absoluteFill} />
      </Overlay>
    )
  );
}
