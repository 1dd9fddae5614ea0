import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { EndPage } from '@/features/media/books/reader/EndPage';
import { OpenPage } from '@/features/media/books/reader/OpenPage';
import { ReaderBar } from '@/features/media/books/reader/ReaderBar';
import { ReadingTime } from '@/features/media/books/reader/ReadingTime';
import { useBook } from '@/features/media/books/reader/useBook';
import { useReading } from '@/features/media/books/reader/useReading';
import type { BookKey } from '@/features/media/books/records';
import { useMe } from '@/foundation/session/useMe';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Err } from '@/foundation/ui/text';
import { c, themed, useTheme } from '@/foundation/ui/theme';

export default function Reader() {
  const { key = '' } = useParams<'key'>();
  return <OpenBook key={key} bookKey={key} />;
}

function OpenBook({ bookKey }: { bookKey: BookKey }) {
  useTheme();
  const { role, me, features } = useMe();
  const { book, error } = useBook(bookKey);
  const { page, ended, aloud, setAloud, turn, readAgain } = useReading(book);
  const earns = role === 'kid' && features.reading && features.bank;

  return (
    <SafeAreaView style={s.page}>
      <ReaderBar book={book} aloud={book && !ended ? aloud : undefined} onAloud={setAloud} />
      {earns && me && <ReadingTime key={me.id} kidId={me.id} />}
      {!book && (
        <View style={s.waiting}>
          <PageNotLoaded spinner emoji="📚" error={error} />
        </View>
      )}
      {!!book && !!error && (
        <View style={s.notice}>
          <Err msg={error} />
        </View>
      )}
      {book &&
        (ended ? (
          <EndPage book={book} onAgain={readAgain} />
        ) : (
          <OpenPage book={book} page={page} onTurn={turn} />
        ))}
    </SafeAreaView>
  );
}

const s = themed(() => ({
  page: { flex: 1, overflow: 'hidden', backgroundColor: c.cream },
  waiting: { flex: 1, padding: 16 },
  notice: { padding: 16 },
}));
