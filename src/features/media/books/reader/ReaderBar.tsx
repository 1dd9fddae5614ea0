import { Text, View } from 'react-native';
import { router } from 'expo-router';
import { useMe } from '@/foundation/session/useMe';
import { HeaderEnd } from '@/foundation/ui/HeaderEnd';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { goBackOr, goHome } from '@/foundation/ui/navigation';
import { Pill } from '@/foundation/ui/Pill';
import { c, themed } from '@/foundation/ui/theme';
import { storyIdOf } from '../keys';
import type { Book } from '../records';

interface Props {
  book: Book | undefined;
  /** Left out while there is nothing to read aloud. */
  aloud?: boolean;
  onAloud: (on: boolean) => void;
}

const backToBooks = () => goBackOr('/books');

export function ReaderBar({ book, aloud, onAloud }: Props) {
  const { role } = useMe();
  const narrow = useNarrow();
  const storyId = book && role === 'grownup' ? storyIdOf(book.key) : null;
  const change = () => router.push({ pathname: '/books/story', params: { id: storyId } });

  const actions = (
    <>
      {storyId !== null && <Bar label="✏️ Change" onPress={change} />}
      {aloud !== undefined && (
        <Bar label={aloud ? '⏸ Stop reading' : '🔊 Read to me'} on={aloud} onPress={() => onAloud(!aloud)} />
      )}
    </>
  );

  return (
    <View style={s.bar}>
      <Bar label={narrow ? '⌂' : '⌂ Home'} a11y="Home" onPress={goHome} />
      <Bar label={narrow ? '←' : '← Books'} a11y="← Books" onPress={backToBooks} />
      <Text role="heading" numberOfLines={1} style={s.title}>
        {book?.title ?? 'Books'}
      </Text>
      {!narrow && actions}
      <HeaderEnd />
      {narrow && (storyId !== null || aloud !== undefined) && <View style={s.secondRow}>{actions}</View>}
    </View>
  );
}

interface BarProps {
  label: string;
  a11y?: string;
  on?: boolean;
  onPress: () => void;
}

function Bar({ label, a11y, on, onPress }: BarProps) {
  return <Pill label={label} spoken={a11y} on={on} color={c.plum} onPress={onPress} />;
}

const s = themed(() => ({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  title: { flex: 1, minWidth: 72, fontSize: 20, fontWeight: '800', color: c.ink },
  secondRow: { width: '100%', flexDirection: 'row', justifyContent: 'center', gap: 8 },
}));
