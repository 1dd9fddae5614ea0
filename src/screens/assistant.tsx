import { router } from 'expo-router';
import { loadStatus } from '@/features/admin/assistant/calls';
import { Conversation } from '@/features/admin/assistant/chat/Conversation';
import { InputBar } from '@/features/admin/assistant/chat/InputBar';
import { useChat } from '@/features/admin/assistant/chat/useChat';
import { useConversation } from '@/features/admin/assistant/chat/useConversation';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Card, Row } from '@/foundation/ui/layout';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

const TITLE = '💬 Ask Hobri';

export default function AskOrvo() {
  useTheme();
  return <ChatPage key={useConversation()} />;
}

function ChatPage() {
  const { role, shared } = useMe();
  const onKitchenScreen = shared || role === 'device';
  const { data, error } = useLoad('assistant status', loadStatus);
  // The conversation stays up while a turn begins or ends.
  const status = useLast(data);
  const chat = useChat(onKitchenScreen);

  if (!status) {
    return (
      <Screen title={TITLE}>
        <PageNotLoaded error={error} />
      </Screen>
    );
  }
  if (!status.canAsk) {
    return (
      <Screen title={TITLE}>
        <Err msg={error} />
        <Card>
          <P>{status.reason}</P>
          {role === 'grownup' && (
            <Row>
              <Btn
                label="🤖 Set up Ask Hobri"
                kind="primary"
                onPress={() => router.push('/admin/assistant')}
              />
            </Row>
          )}
        </Card>
      </Screen>
    );
  }

  const newChat = chat.turns.length > 0 && (
    <HeaderBtn label="New chat" disabled={chat.waiting} onPress={chat.startAfresh} />
  );
  return (
    <Screen title={TITLE} right={newChat} scroll="own">
      <Conversation status={status} chat={chat} error={chat.error || error} />
      <InputBar chat={chat} kidMode={status.kidMode} dictation={!onKitchenScreen} />
    </Screen>
  );
}
