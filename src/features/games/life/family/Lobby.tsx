import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { BigButton, SayAgain } from '@/kits/games/views/BigButton';
import type { Voice } from '@/kits/games/voice/useVoice';
import { Cover } from '../../kit/Cover';
import { BigRow } from '../kit/layout';
import { useSayOnce } from '../kit/useSayOnce';
import type { LifeFamilyGameRow } from './records';

interface Props {
  ready: boolean;
  games: LifeFamilyGameRow[];
  voice: Voice;
  onNew: () => void;
  onOpen: (id: string) => void;
}

export function Lobby({ ready, games, voice, onNew, onOpen }: Props) {
  const next = games.some(({ status }) => status === 'playing')
    ? 'Tap Keep playing to go on with a game, or start a new one.'
    : 'Tap New family game to start.';
  const line = `The family game! Everyone plays together, month by month. ${next}`;
  useSayOnce(voice, line);
  return (
    <>
      <Cover emoji="👪" color={c.sky} />
      {!ready && (
        <Card>
          <P>📚 Career facts and prices are on the way. The family game opens when they arrive.</P>
        </Card>
      )}
      <BigRow>
        <SayAgain voice={voice} text={line} />
        {ready && (
          <BigButton emoji="✨" label="New family game" color={c.tomato} filled wide onPress={onNew} />
        )}
      </BigRow>
      {games.map(({ id, status, month, months, current, players }) => {
        const playing = status === 'playing';
        return (
          <Card key={id}>
            <H>{players.map(({ name }) => name).join(', ')}</H>
            <Row style={{ justifyContent: 'space-between' }}>
              <P muted>
                {playing ? `Month ${month} of ${months} · ${current}’s turn` : `Finished (${months} months)`}
              </P>
              <Btn
                label={playing ? '▶ Keep playing' : '🏅 See how it went'}
                kind={playing ? 'primary' : 'plain'}
                onPress={() => onOpen(id)}
              />
            </Row>
          </Card>
        );
      })}
    </>
  );
}
