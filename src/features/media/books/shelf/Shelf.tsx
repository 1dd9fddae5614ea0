import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { router } from 'expo-router';
import { fmtDay } from '@/foundation/clock/familyTime';
import { useMe } from '@/foundation/session/useMe';
import { Chip } from '@/foundation/ui/Chip';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Field } from '@/foundation/ui/Field';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Card } from '@/foundation/ui/layout';
import { OneOf } from '@/foundation/ui/OneOf';
import { Pill } from '@/foundation/ui/Pill';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import type { BookKey, BookRead, BookShelf, BookSummary } from '../records';
import { COVER_GAP, coverWidth, filtered, matching, readLine, toKeepReading, type Filter } from './browsing';
import { Cover } from './Cover';

const LONGEST_SEARCH = 60;
const MOST_READS = 10;

const FILTER_NAMES: [Filter, string][] = [
  ['all', 'All books'],
  ['classics', 'Classics'],
  ['stories', 'Stories'],
  ['mine', 'Mine'],
];

const openBook = (key: BookKey) => router.push({ pathname: '/books/read', params: { key } });

export function Shelf({ shelf }: { shelf: BookShelf }) {
  const { role } = useMe();
  const width = coverWidth(useWindowDimensions().width);
  const narrow = useNarrow();
  const [search, setSearch] = useState('');
  const [picked, pick] = useState<Filter>('all');
  const offered = FILTER_NAMES.filter(([name]) => name !== 'mine' || role !== 'device');
  const filter = offered.some(([name]) => name === picked) ? picked : 'all';
  const candidates = filtered(shelf.books, filter);
  const shown = matching(candidates, search);

  function whyNone(): string {
    if (candidates.length === 0)
      return filter === 'mine' ? 'Nothing read yet. Pick a book!' : 'No books here yet.';
    return `No book matches “${search.trim()}”.${filter === 'all' ? '' : ' Try All books.'}`;
  }

  return (
    <>
      <Field
        label="🔍 Find a book"
        value={search}
        onChangeText={setSearch}
        placeholder="Title or author"
        maxLength={LONGEST_SEARCH}
        inputMode="search"
        returnKeyType="search"
      />
      {filter === 'all' && !search.trim() && <KeepReading books={toKeepReading(shelf.books)} />}
      <ChipRow>
        <OneOf
          as={Chip}
          look={{ color: c.mustard, small: narrow }}
          options={offered}
          value={filter}
          onChange={pick}
        />
      </ChipRow>
      {shown.length === 0 ? (
        <Card>
          <P muted>{whyNone()}</P>
        </Card>
      ) : (
        <View style={s.covers}>
          {shown.map((book) => (
            <Cover key={book.key} b={book} width={width} onPress={() => openBook(book.key)} />
          ))}
        </View>
      )}
      {shelf.canWrite && <KidsReading reads={shelf.reads.slice(0, MOST_READS)} />}
      {role === 'kid' && shelf.reading && (
        <P muted>Reading for the bank? Start reading time from inside a book.</P>
      )}
      <P muted>
        Classics are public-domain picture books from Project Gutenberg. A new one arrives most weeks.
      </P>
    </>
  );
}

function KeepReading({ books }: { books: BookSummary[] }) {
  if (books.length === 0) return null;
  return (
    <Section title="Keep reading">
      <ChipRow>
        {books.map(({ key, title, progress }) => (
          <Pill
            key={key}
            label={`📖 ${title} · page ${(progress?.page ?? 0) + 1}`}
            numberOfLines={1}
            onPress={() => openBook(key)}
          />
        ))}
      </ChipRow>
    </Section>
  );
}

function KidsReading({ reads }: { reads: BookRead[] }) {
  if (reads.length === 0) return null;
  return (
    <Section title="What the kids are reading">
      {reads.map((read, i) => (
        <P key={i}>
          <P bold>{read.person}</P> · {read.title} · {readLine(read)}
          <P muted> · {fmtDay(read.at, { weekday: 'short', month: 'short', day: 'numeric' })}</P>
        </P>
      ))}
    </Section>
  );
}

const s = StyleSheet.create({ covers: { flexDirection: 'row', flexWrap: 'wrap', gap: COVER_GAP } });
