import { HUE } from '@/foundation/ui/colors';
import { Card } from '@/foundation/ui/layout';
import { H } from '@/foundation/ui/text';
import { PlayerPicker } from '@/kits/games/players/PlayerPicker';
import type { GamesInfo } from '@/kits/games/records';
import { SayAgain } from '@/kits/games/views/BigButton';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import type { Voice } from '@/kits/games/voice/useVoice';
import { Cover } from '../kit/Cover';
import { Buttons, TypingHelp } from './Buttons';

const QUESTION = 'Let’s learn to type! Who is typing? Tap your name.';

interface Props {
  info: GamesInfo;
  voice: Voice;
  onPick: (personId: string | undefined) => void;
}

export function WhoIs({ info, voice, onPick }: Props) {
  useSayOnChange(voice, QUESTION);
  return (
    <>
      <Cover emoji="⌨️" color={HUE.navy} />
      <Card>
        <H>Who is typing?</H>
        <PlayerPicker info={info} max={1} value={[]} onChange={([id]) => onPick(id)} />
      </Card>
      <Buttons>
        <SayAgain voice={voice} text={QUESTION} />
        <TypingHelp />
      </Buttons>
    </>
  );
}
