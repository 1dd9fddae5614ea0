import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { Card } from './layout';
import { useScrollTo } from './scroll';
import { Err } from './text';
import { c, legible, themed } from './theme';

/** Above this, a view lies under the page's header or off the screen. */
const IN_SIGHT_FROM = 110;

/** How the last write went. It scrolls into sight, since the button pressed may lie far down the page. */
export function Outcome({ error, note }: { error: string; note?: string }) {
  const { target, go } = useScrollTo();
  useEffect(
    () => target.current?.measureInWindow((_x, top) => top < IN_SIGHT_FROM && go()),
    [error, note, target, go],
  );

  if (!error && !note) return null;
  return (
    <View ref={target} style={s.box}>
      <Err msg={error} />
      {!!note && (
        <Card role="status" style={s.card}>
          <Text style={s.note}>{note}</Text>
        </Card>
      )}
    </View>
  );
}

const s = themed(() => ({
  box: { gap: 14 },
  card: { borderColor: c.basil },
  note: { fontSize: 20, fontWeight: '800', color: legible(c.basil) },
}));
