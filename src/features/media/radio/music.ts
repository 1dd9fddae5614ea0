import { useStore } from 'zustand';
import { onHouseholdLeft } from '@/foundation/session/session';
import { audio } from '@/native/audio';
import { browserStorage } from '@/native/browserStorage';
import { onForeground } from '@/native/foreground';
import { createRadio, type MusicState } from './radio';

/** The app's one radio. It belongs to no screen, so a station plays on while the family moves about. */
const radio = createRadio(audio, browserStorage, onForeground);
// Stop at sign-out, since no screen with a Stop button would be left.
onHouseholdLeft(radio.stopMusic);

export const { playStation, stopMusic, setVolume, clearMusicError, musicPlaying } = radio;

export function useMusic(): MusicState {
  return useStore(radio.state);
}
