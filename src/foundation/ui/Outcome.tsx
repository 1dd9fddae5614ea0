import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { SavedNote } from './edit/SavedNote';
import { Card } from './layout';
import { WIDE_PAGE, WIDEST_PAGE } from './pageWidth';
import { IN_SIGHT_FROM, useScrollTo } from './scroll';
import { Err, P } from './text';
import { c, themed } from './theme';

interface Props {
  error?: string | null;
  note?: string | null;
  /** From `useNoticeShows`, for a page that must not jump under the finger: keeps the place while the next write runs. */
  shows?: boolean;
  /** For a `Screen`'s `top`, where it shows however far the page is scrolled. */
  pinned?: boolean;
  /** Lines a pinned one up with a wide `Screen`. */
  wide?: boolean;
}

/** How the last load or write went. Unless pinned it scrolls into sight, since the button may lie far below. */
export function Outcome({ error, note, shows, pinned, wide }: Props) {
  const { target, go } = useScrollTo();
  useEffect(() => {
    if (!pinned) target.current?.measureInWindow((_x, top) => top < IN_SIGHT_FROM && go());
  }, [error, note, pinned, target, go]);

  const saving = shows && !error && !note;
  if (!error && !note && !saving) return null;
  const lines = (
    <>
      <Err msg={error} />
      {(!!note || saving) && (
        <Card style={[s.card, pinned && s.slimCard]}>
          {saving ? <P muted>Saving…</P> : <SavedNote note={note} large={!pinned} />}
        </Card>
      )}
    </>
  );
  return pinned ? (
    <ScrollView style={[s.pinned, wide && s.wide]} contentContainerStyle={[s.box, s.margins]}>
      {lines}
    </ScrollView>
  ) : (
    <View ref={target} style={s.box}>
      {lines}
    </View>
  );
}

const s = themed(() => ({
  box: { gap: 10 },
  // Many lines must leave room for the page.
  pinned: {
    width: '100%',
    maxWidth: WIDEST_PAGE,
    maxHeight: 190,
    flexGrow: 0,
    flexShrink: 0,
    alignSelf: 'center',
  },
  margins: { paddingHorizontal: 16, paddingVertical: 8 },
  wide: { maxWidth: WIDE_PAGE },
  card: { borderColor: c.basil },
  slimCard: { minHeight: 46, paddingVertical: 10, justifyContent: 'center' },
}));
