import { ScrollView, Text } from 'react-native';
import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { useReachOf } from '@/foundation/ui/overlay/foot';
import { H, P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { dotted } from '@/foundation/words';
import type { Book } from '../records';

export function EndPage({ book, onAgain }: { book: Book; onAgain: () => void }) {
  const chips = useReachOf('turnChip', 'offlineChip');
  return (
    <ScrollView contentContainerStyle={[s.page, { paddingBottom: 24 + chips }]}>
      <Text style={s.party}>🎉</Text>
      <H style={s.heading}>The end!</H>
      <P bold style={s.title}>
        {dotted(book.title, book.author)}
      </P>
      {!!book.source && (
        <P muted style={s.centred}>
          {book.source}
        </P>
      )}
      <Row style={s.buttons}>
        <Btn kind="primary" label="📖 Read it again" onPress={onAgain} />
        <Btn label="Back to books" onPress={() => router.dismissTo('/books')} />
      </Row>
    </ScrollView>
  );
}

const s = themed(() => ({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  party: { fontSize: 110 },
  heading: { fontSize: 44 },
  title: { fontSize: 20, lineHeight: 28, textAlign: 'center' },
  centred: { textAlign: 'center' },
  buttons: { justifyContent: 'center', maxWidth: '100%', marginTop: 12 },
}));
