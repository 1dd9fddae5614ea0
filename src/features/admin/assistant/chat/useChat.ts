import { useEffect, useRef, useState } from 'react';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useOwnSpeech } from '@/kits/speech/speech';
import { undoChange } from '../../connectors/calls';
import { askAssistant } from '../calls';
import type { AssistantTurn } from '../records';
import { messagesOf, withUndone } from './turns';

export type Chat = ReturnType<typeof useChat>;

/** The conversation, which lasts as long as the screen is open. */
export function useChat(readsAtFirst: boolean) {
  const [turns, setTurns] = useState<AssistantTurn[]>([]);
  /** The question that is waiting for its answer. It is added to `turns` when the answer comes. */
  const [asked, setAsked] = useState<AssistantTurn | null>(null);
  const [reading, setReading] = useState(readsAtFirst);
  const { error, setError, run } = useAction();
  const { speak, stopSpeaking } = useOwnSpeech();
  // An answer can take minutes, and by then the switch may be off or the screen closed.
  const readsNow = useRef(reading);

  useEffect(() => {
    readsNow.current = reading;
    return () => {
      readsNow.current = false;
    };
  }, [reading]);

  /** Returns whether the question got its answer. */
  async function send(text: string): Promise<boolean> {
    const question: AssistantTurn = { role: 'user', text };
    setAsked(question);
    return run(async () => {
      try {
        const { answer, changes } = await askAssistant(messagesOf([...turns, question]));
        setTurns((earlier) => [...earlier, question, { role: 'assistant', text: answer, changes }]);
        if (readsNow.current) speak(answer);
      } finally {
        setAsked(null);
      }
    });
  }

  async function undo(id: string) {
    if (await run(() => undoChange(id))) setTurns((earlier) => withUndone(earlier, id));
  }

  function startAfresh() {
    stopSpeaking();
    setTurns([]);
    setError('');
  }

  function toggleReading() {
    if (reading) stopSpeaking();
    setReading(!reading);
  }

  return {
    turns: asked ? [...turns, asked] : turns,
    waiting: !!asked,
    error,
    reading,
    send,
    undo,
    speak,
    startAfresh,
    toggleReading,
  };
}
