import { router } from 'expo-router';
import { useShelf } from '@/features/media/books/calls';
import { Shelf } from '@/features/media/books/shelf/Shelf';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import { Err } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

const WRITE = '✏️ Write a story';

export default function Books() {
  useTheme();
  const narrow = useNarrow();
  const { data: shelf, error } = useShelf();
  const write = shelf?.canWrite && (
    <HeaderBtn
      label={narrow ? '✏️ Write' : WRITE}
      spoken={WRITE}
      onPress={() => router.push('/books/story')}
    />
  );

  return (
    <Screen title="Books" right={write}>
      <Err msg={shelf && error} />
      {shelf ? <Shelf shelf={shelf} /> : <PageNotLoaded error={error} />}
    </Screen>
  );
}
