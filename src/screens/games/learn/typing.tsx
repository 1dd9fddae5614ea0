import { useState } from 'react';
import { Trainer } from '@/features/games/typing/Trainer';
import { useTypingRecords } from '@/features/games/typing/useTypingRecords';
import { WhoIs } from '@/features/games/typing/WhoIs';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { PlayerBar } from '@/kits/games/players/PlayerBar';
import { useGamesInfo } from '@/kits/games/players/usePlayers';
import { GettingReady } from '@/kits/games/views/GettingReady';
import { useVoice } from '@/kits/games/voice/useVoice';
import { useMoneyName } from '@/kits/money/names';

const TITLE = '⌨️ Typing';

export default function Typing() {
  useTheme();
  useMoneyName();
  const voice = useVoice();
  const records = useTypingRecords();
  const { info, error } = useGamesInfo();
  // Each pick starts at the menu, even that of the same person.
  const [pick, setPick] = useState<{ id?: string; count: number }>({ count: 0 });

  if (!info || !records.settled) {
    return (
      <Screen title={TITLE}>
        <GettingReady error={error} />
      </Screen>
    );
  }

  function choose(id: string | undefined) {
    voice.stop();
    setPick(({ count }) => ({ id, count: count + 1 }));
  }

  const playerId = info.role === 'kid' ? info.me : pick.id;
  const person = info.people.find(({ id }) => id === playerId);
  return (
    <Screen title={TITLE}>
      {person ? (
        <>
          <PlayerBar info={info} players={[person.id]} max={1} onChange={([id]) => choose(id)} />
          <Trainer key={pick.count} info={info} person={person} voice={voice} records={records} />
        </>
      ) : (
        <WhoIs info={info} voice={voice} onPick={choose} />
      )}
    </Screen>
  );
}
