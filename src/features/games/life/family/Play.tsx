import { Btn } from '@/foundation/ui/Btn';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Row } from '@/foundation/ui/layout';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { P } from '@/foundation/ui/text';
import type { Voice } from '@/kits/games/voice/useVoice';
import { Scene } from '../kit/layout';
import { SmallPrint } from '../kit/text';
import { Scoreboard } from './Scoreboard';
import { Summary } from './Summary';
import { Turn } from './Turn';
import { useFamilyGame } from './useFamilyGame';
import { eventsLine, TITLE } from './words';

interface Props {
  id: string;
  voice: Voice;
  onLeave: () => void;
}

/** One family game, as the server holds it. */
export function Play({ id, voice, onLeave }: Props) {
  const { game, error, send } = useFamilyGame(id, voice);
  const narrow = useNarrow();
  const playing = game?.status === 'playing';
  const turnKey = `${game?.month} ${game?.turn}`;
  return (
    <Screen
      title={playing && !narrow ? `${TITLE}: month ${game.month} of ${game.months}` : TITLE}
      wide
      top={<Outcome error={error} pinned wide />}
    >
      {!game && <P muted>Opening the game…</P>}
      {game && !playing && <Summary rows={game.summary ?? []} voice={voice} onLeave={onLeave} />}
      {playing && (
        <>
          <Scene key={turnKey}>
            {/* On a phone the title has no room for the month. */}
            {narrow && (
              <P muted bold>
                Month {game.month} of {game.months}
              </P>
            )}
            <Scoreboard board={game.board} current={game.current.personId} />
            <Turn game={game} voice={voice} send={send} />
          </Scene>
          {/* "End the game" has no confirmation, and a new turn puts it where "End my turn" was. */}
          <Settling movedBy={[turnKey, error]}>
            <Row>
              <Btn label="⏸ Save and stop for now" onPress={onLeave} />
              <Btn label="🏁 End the game" onPress={() => send('end')} />
            </Row>
          </Settling>
          {game.events.length > 0 && <P muted>{eventsLine(game.events)}</P>}
          {game.data && (
            <SmallPrint>
              Real numbers for {game.data.place}, data from {game.data.built}. Game money only: not the real
              bank.
            </SmallPrint>
          )}
        </>
      )}
    </Screen>
  );
}
