import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { c, themed } from '@/foundation/ui/theme';
import { READING } from '@/kits/games/views/look';
import { Grid } from '../kit/layout';
import { Emoji } from '../kit/text';
import type { Titled } from '../records';

export function Badges({ all, earned }: { all: Titled[]; earned: string[] }) {
  return (
    <Grid>
      {all.map(({ id, emoji, title }) => {
        const has = earned.includes(id);
        return (
          <View
            key={id}
            role="img"
            aria-label={has ? title : `${title}, not yet`}
            style={[s.badge, has ? s.earned : s.faded]}
          >
            <Emoji size={36}>{has ? emoji : '❔'}</Emoji>
            <Text style={[s.title, has && s.onGold]}>{title}</Text>
          </View>
        );
      })}
    </Grid>
  );
}

const s = themed(() => ({
  badge: { width: 120, alignItems: 'center', gap: 4, padding: 8, borderRadius: 16, borderWidth: 3 },
  earned: { borderColor: c.mustard, backgroundColor: READING },
  faded: { borderColor: c.line, backgroundColor: c.card, opacity: 0.65 },
  title: { fontSize: 14, fontWeight: '700', textAlign: 'center', color: c.ink },
  onGold: { color: HUE.ink },
}));
