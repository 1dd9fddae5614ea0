import { Text, useWindowDimensions } from 'react-native';
import { router } from 'expo-router';
import { clamp } from '@/foundation/clamp';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import type { GameDef } from '@/kits/games/catalogue/records';
import { useVoice } from '@/kits/games/voice/useVoice';

interface MenuEntry extends GameDef {
  route: string;
}

/** Big tiles for children who can't read their titles yet: a tap says the title, too. */
export function GameMenu({ entries }: { entries: MenuEntry[] }) {
  const { say } = useVoice();
  const { height } = useWindowDimensions();
  // Two to a row on a phone, and three rows that fill a kitchen screen.
  const size = useNarrow() ? s.half : { minHeight: clamp(height / 4, 150, 220) };

  function open({ title, route }: MenuEntry) {
    say(title);
    router.navigate(route);
  }

  return (
    <Row style={s.tiles}>
      {entries.map((entry) => (
        <Tap
          key={entry.key}
          label={entry.title}
          pressedOpacity={0.85}
          onPress={() => open(entry)}
          style={[s.tile, size, { backgroundColor: entry.color }]}
        >
          <Text style={s.emoji}>{entry.emoji}</Text>
          <Text numberOfLines={2} style={s.title}>
            {entry.title}
          </Text>
        </Tap>
      ))}
    </Row>
  );
}

const s = themed(() => ({
  tiles: { alignItems: 'stretch', gap: 12 },
  tile: {
    flexGrow: 1,
    flexBasis: 180,
    minHeight: 150,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    gap: 4,
    borderRadius: 22,
  },
  half: { flexBasis: '45%' },
  emoji: { fontSize: 60 },
  title: { fontSize: 20, fontWeight: '800', textAlign: 'center', color: '#fff' },
}));
