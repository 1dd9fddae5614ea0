import { Card } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { dotted, withEmoji } from '@/foundation/words';
import { BigButton, SayAgain } from '@/kits/games/views/BigButton';
import { Pop } from '@/kits/games/views/Pop';
import type { Voice } from '@/kits/games/voice/useVoice';
import { play } from '@/kits/speech/sounds';
import { BigRow } from '../kit/layout';
import { Emoji, Headline, Line } from '../kit/text';
import { useSayOnce } from '../kit/useSayOnce';
import { sayTurn } from '../rules/lines';
import { money } from '../rules/money';
import type { FamilyPlayer, LifeFamilyGame } from './records';
import { TurnSteps } from './TurnSteps';
import type { Send } from './useFamilyGame';
import { colorOf } from './words';

interface Props {
  game: LifeFamilyGame;
  voice: Voice;
  send: Send;
}

function about({ career, life, econ, wallet, jar }: FamilyPlayer): string {
  return dotted(
    withEmoji(career),
    life.home === 'own' ? '🏡 owns a home' : '🔑 rents',
    life.transport === 'car' ? '🚗' : '🚌',
    `👛 ${money(econ, wallet)}`,
    `🐷 ${money(econ, jar)}`,
  );
}

/** Mount it afresh for each turn. */
export function Turn({ game, voice, send }: Props) {
  const { myTurn, pending } = game;
  const player = game.players[game.turn];
  const line = player
    ? `${sayTurn(player.name)} ${myTurn ? 'Tap Go to work.' : `Waiting for ${player.name}.`}`
    : '';
  useSayOnce(voice, line, !pending);
  if (!player) return null;

  function goToWork() {
    play('go');
    return send('start');
  }

  const stepping = myTurn && !!pending;
  return (
    <Card style={{ gap: 14, borderWidth: 3, borderColor: colorOf(player) }}>
      <Pop>
        <Headline color={colorOf(player)}>🎮 {player.name}’s turn</Headline>
      </Pop>
      <P muted style={{ textAlign: 'center' }}>
        {about(player)}
      </P>
      {!stepping && <Emoji size={110}>{player.career.emoji}</Emoji>}
      {stepping && <TurnSteps game={game} player={player} pending={pending} voice={voice} send={send} />}
      {myTurn && !pending && (
        <BigRow>
          <SayAgain voice={voice} text={line} />
          <BigButton emoji="💼" label="Go to work" filled wide onPress={goToWork} />
        </BigRow>
      )}
      {!myTurn && <Line centred>⏳ Waiting for {player.name} (here or on their own phone)…</Line>}
    </Card>
  );
}
