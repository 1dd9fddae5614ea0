import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { Err } from '@/foundation/ui/text';
import type { PlayResult } from '@/kits/games/play/records';
import { rewardLine } from '@/kits/games/play/rewardLine';
import { usePlay } from '@/kits/games/play/usePlay';
import type { GamesPerson } from '@/kits/games/records';
import { Banner } from '@/kits/games/views/Banner';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import type { Voice } from '@/kits/games/voice/useVoice';
import { PlayVoice } from '../../kit/playVoice';
import { useWide } from '../../kit/useFit';
import { Chess } from '../chess/Chess';
import { SayAgain, ToPieces } from './buttons';
import { gameOverSay, REAL_GAME } from './words';

const LEVEL = 'easy';

interface Props {
  learner: GamesPerson;
  voice: Voice;
  /** Whether somebody else plays the next game, which begins by itself. */
  passOn: () => boolean;
  onMenu: () => void;
}

/** A whole game against the easy computer, with hints. */
export function RealGame({ learner, voice, passOn, onMenu }: Props) {
  const { play, ending, error, start, end } = usePlay();
  const begin = useStable(() => start({ game: 'chess', mode: LEVEL, players: [learner.id] }));
  useEffect(() => void begin(), [begin]);
  useSayOnChange(voice, REAL_GAME);
  const { wide } = useWide();

  function finish(result: PlayResult, text: string) {
    voice.say(gameOverSay(result, learner.name));
    void end(result, text);
  }

  return (
    <View style={[s.page, wide && s.beside]}>
      <View style={[s.page, wide && s.game]}>
        <Err msg={error} />
        {ending && (
          <Banner
            text={ending.text}
            sub={rewardLine({ ...ending.reward, tooFast: false }, 'play')}
            onAgain={() => passOn() || begin()}
            onDone={onMenu}
          />
        )}
        {play && !ending && (
          <PlayVoice key={play.id}>
            <Chess mode={LEVEL} opts={{ hints: 'yes' }} names={[learner.name]} onEnd={finish} />
          </PlayVoice>
        )}
      </View>
      <View style={[s.buttons, !wide && s.inRow]}>
        <SayAgain voice={voice} text={REAL_GAME} />
        <ToPieces onPress={onMenu} />
      </View>
    </View>
  );
}

const s = StyleSheet.create({
  page: { gap: 14 },
  beside: { flexDirection: 'row', alignItems: 'center' },
  game: { flex: 1 },
  buttons: { gap: 10 },
  inRow: { flexDirection: 'row', justifyContent: 'center' },
});
