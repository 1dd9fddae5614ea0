import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { Card } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';
import { Err } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';

/** How the last write went. A refusal scrolls into sight, since its button may lie far down the page. */
export function Outcome({ error, note }: { error: string; note?: string }) {
  const { target, go } = useScrollTo();
  useEffect(() => {
    if (error) go();
  }, [error, go]);

  return (
    <>
      {!!error && (
        <View ref={target}>
          <Err msg={error} />
        </View>
      )}
      {!!note && (
        <Card role="status" style={s.card}>
          <Text style={s.note}>{note}</Text>
        </Card>
      )}
    </>
  );
}

const s = themed(() => ({
  card: { borderColor: c.basil },
  note: { fontSize: 20, fontWeight: '800', color: legible(c.basil) },
}));
