import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { HomeIn } from '@/features/home/layout/HomeIn';
import { useMe } from '@/foundation/session/useMe';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useTheme } from '@/foundation/ui/theme';
import { WIDTH } from '@/foundation/ui/widths';
import { forgetPlayers } from '@/kits/games/players/usePlayerMemory';

export default function Home() {
  useTheme();
  const me = useMe();
  const { width, height } = useWindowDimensions();

  // Whoever comes to a kitchen screen next is asked again who is playing.
  const backOnSharedScreen = useFocused() && me.shared;
  useEffect(() => {
    if (backOnSharedScreen) forgetPlayers();
  }, [backOnSharedScreen]);

  return <HomeIn me={me} wide={width >= WIDTH.wide && width >= height} vw={width / 100} vh={height / 100} />;
}
