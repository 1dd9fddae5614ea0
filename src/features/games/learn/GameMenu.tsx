import { Text, useWindowDimensions } from 'react-native';
import { router } from 'expo-router';
import { clamp } from '@/foundation/clamp';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Place, Places } from '@/foundation/ui/Places';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import type { GameDef } from '@/kits/games/catalogue/records';
import { useVoice } from '@/kits/games/voice/useVoice';
import { useTileWidth } from '../kit/useTileWidth';

interface MenuEntry extends GameDef {
  route: string;
}

/** Big tiles for children who can't read their titles yet: a tap says the title, too. */
export function GameMenu({ entries }: { entries: MenuEntry[] }) {
  const { say } = useVoice();
  const { height } = useWindowDimensions();
  const least = useTileWidth(180);
  // Three rows fill a kitchen screen.
  const minHeight = useNarrow() ? 150 : clamp(height / 4, 150, 220);

  function open({ title, route }: MenuEntry) {
    say(title);
    router.navigate(route);
  }

  return (
    <Places least={least}>
      {entries.map((entry) => (
        <Place key={entry.key} least={least}>
          <Tap
            label={entry.title}
            pressedOpacity={0.85}
            onPress={() => open(entry)}
            style={[s.tile, { minHeight, backgroundColor: entry.color }]}
          >
            <Text style={s.emoji}>{entry.emoji}</Text>
            <Text numberOfLines={2} style={s.title}>
              {entry.title}
            </Text>
          </Tap>
        </Place>
      ))}
    </Places>
  );
}

const s = themed(() => ({
  tile: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    gap: 4,
    borderRadius: 22,
  },
  emoji: { fontSize: 60 },
  title: { fontSize: 20, fontWeight: '800', textAlign: 'center', color: '#fff' },
}));
