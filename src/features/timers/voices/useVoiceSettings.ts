import { useAction } from '@/foundation/ui/hooks/useAction';
import { useSaveQueue } from '@/foundation/ui/hooks/useSaveQueue';
import type { VoiceId, VoiceSettings } from '@/kits/speech/records';
import { adoptSettings } from '@/kits/speech/speech';
import { loadVoices, saveVoices, useSavedVoices } from './calls';
import type { VoiceKey } from './records';

/** The family's voices as the voices screen shows and saves them. */
export function useVoiceSettings() {
  const saved = useSavedVoices();
  const { error, note, setNote, run } = useAction();
  const { unsaved, enqueue, inOrder } = useSaveQueue(saved.data, loadVoices);

  async function send(change: Partial<VoiceSettings>, doneNote: string) {
    setNote('');
    const settings = await saveVoices(change);
    saved.set(settings);
    setNote(doneNote);
    await adoptSettings(settings);
  }

  function pickVoice(key: VoiceKey, voice: VoiceId) {
    const change = { [key]: voice };
    return run(() => enqueue(change, () => send(change, 'Voice saved.')));
  }

  /** Unlike a voice, a speed shows only once it is saved. */
  function pickSpeed(speed: number) {
    const doneNote = `Speed: ${speed === 1 ? 'normal' : `${speed}×`}.`;
    return run(() => inOrder(() => send({ speed }, doneNote)));
  }

  return {
    settings: saved.data && { ...saved.data, ...unsaved },
    error: error || saved.error,
    note,
    pickVoice,
    pickSpeed,
  };
}
