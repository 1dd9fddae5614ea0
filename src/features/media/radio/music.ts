import { useStore } from 'zustand';
import { onHouseholdLeft } from '@/foundation/session/session';
import { audio } from '@/native/audio';
import { browserStorage } from '@/native/browserStorage';
import { createRadio, type MusicState } from './radio';

/** The app's one radio. It belongs to no screen, so a station plays on while the family moves about. */
const radio = createRadio(audio, browserStorage);
// Signed out, no screen would be left to stop it from.
onHouseholdLeft(radio.stopMusic);

export const { playStation, stopMusic, setVolume, clearMusicError, musicPlaying } = radio;

export function useMusic(): MusicState {
  return useStore(radio.state);
}
