import { useLifeHome } from '@/features/games/life/calls';
import { Street } from '@/features/games/life/town/Street';
import { WhoIs } from '@/features/games/life/town/WhoIs';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { PlayerBar } from '@/kits/games/players/PlayerBar';
import { usePlayer } from '@/kits/games/players/usePlayers';
import { GettingReady } from '@/kits/games/views/GettingReady';
import { useVoice } from '@/kits/games/voice/useVoice';
import { useMoneyName } from '@/kits/money/names';

const TITLE = '🏘️ Zozoriz Azuzor';

export default function Life() {
  useTheme();
  useMoneyName();
  const voice = useVoice();
  const { data: home, error } = useLifeHome();
  // A life that is under way goes on, whoever's turn begins.
  const { info, player, ...players } = usePlayer(false);

  if (!home || !info) {
    return (
      <Screen title={TITLE}>
        <GettingReady error={error} />
      </Screen>
    );
  }

  function choose(id?: string) {
    voice.stop();
    players.choose(id);
  }

  return (
    <Screen title={TITLE} wide={!!player}>
      {player ? (
        <Street
          key={player.id}
          personId={player.id}
          home={home}
          voice={voice}
          playerBar={<PlayerBar info={info} players={[player.id]} max={1} onChange={([id]) => choose(id)} />}
        />
      ) : (
        <WhoIs info={info} voice={voice} onPick={choose} />
      )}
    </Screen>
  );
}
