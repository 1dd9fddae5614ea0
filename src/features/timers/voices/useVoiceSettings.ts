import { useRef, useState } from 'react';
import { useAction } from '@/foundation/ui/hooks/useAction';
import type { VoiceId, VoiceSettings } from '../speech/records';
import { adoptSettings } from '../speech/speech';
import { saveVoices, useSavedVoices } from './calls';
import type { VoiceKey } from './records';

/** The family's voices as the voices screen shows and saves them. */
export function useVoiceSettings() {
  const saved = useSavedVoices();
  const { error, run } = useAction();
  const [note, setNote] = useState('');
  // Laid over the saved settings only while its save runs, so a refusal shows the saved voice again.
  const [picked, setPicked] = useState<Partial<VoiceSettings>>();
  const queue = useRef<Promise<unknown>>(undefined);

  /** One save at a time, or a quick second pick could be overtaken by the first. */
  function save(change: Partial<VoiceSettings>, doneNote: string) {
    const before = queue.current;
    queue.current = run(async () => {
      await before;
      setNote('');
      const settings = await saveVoices(change);
      saved.set(settings);
      setNote(doneNote);
      await adoptSettings(settings);
    });
    return queue.current;
  }

  async function pickVoice(key: VoiceKey, voice: VoiceId) {
    const change = { [key]: voice };
    setPicked(change);
    await save(change, 'Voice saved.');
    setPicked((latest) => (latest === change ? undefined : latest));
  }

  const pickSpeed = (speed: number) => save({ speed }, `Speed: ${speed === 1 ? 'normal' : `${speed}×`}.`);

  return {
    settings: saved.data && { ...saved.data, ...picked },
    error: error || saved.error,
    note,
    pickVoice,
    pickSpeed,
  };
}
