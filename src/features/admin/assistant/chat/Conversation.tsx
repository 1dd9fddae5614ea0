import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useScrollsByKey } from '@/foundation/ui/keyboard/useKeyboard';
import { pageColumn } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
import type { AssistantStatus } from '../records';
import { Bubble } from './Bubble';
import { introduction, privacyNote } from './turns';
import type { Chat } from './useChat';

/** Time for a new bubble to be laid out. */
const SCROLL_AFTER_MS = 50;

interface Props {
  status: AssistantStatus;
  chat: Chat;
  error: string;
}

export function Conversation({ status, chat: { turns, waiting, undo, speak }, error }: Props) {
  const scroller = useRef<ScrollView>(null);
  useScrollsByKey(scroller);

  useEffect(() => {
    const timer = setTimeout(() => scroller.current?.scrollToEnd({ animated: false }), SCROLL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [turns.length, waiting, error]);

  return (
    <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={pageColumn()}>
      <View role="log" style={s.turns}>
        <P muted>{introduction(status)}</P>
        <P muted>{privacyNote(status)}</P>
        {turns.map((turn, i) => (
          <Bubble key={i} turn={turn} onUndo={undo} onRead={speak} />
        ))}
        {waiting && <P muted>Thinking…</P>}
        <Err msg={error} />
      </View>
    </ScrollView>
  );
}

const s = StyleSheet.create({ turns: { gap: 12 } });
