import { View } from 'react-native';
import { SavedNote } from '@/foundation/ui/edit/SavedNote';
import { Card } from '@/foundation/ui/layout';
import { Err } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  error: string;
  note?: string | null;
  /** Lines up with a wide `Screen`. */
  wide?: boolean;
}

/** The error line and the note card, for a `Screen`'s top: they show however far the page is scrolled. */
export function Notices({ error, note, wide }: Props) {
  if (!error && !note) return null;
  return (
    <View style={[s.notices, wide && s.wide]}>
      <Err msg={error} />
      {!!note && (
        <Card style={s.note}>
          <SavedNote note={note} />
        </Card>
      )}
    </View>
  );
}

const s = themed(() => ({
  notices: {
    width: '100%',
    maxWidth: 960,
    alignSelf: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    gap: 8,
  },
  wide: { maxWidth: 1240 },
  note: { paddingVertical: 10, borderColor: c.basil },
}));
