import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { Row } from '@/foundation/ui/layout';
import { circle } from '@/foundation/ui/marks';
import { H } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { rewardLine } from '@/kits/games/play/rewardLine';
import { Pop } from '@/kits/games/views/Pop';
import type { Voice } from '@/kits/games/voice/useVoice';
import { play } from '@/kits/speech/sounds';
import { glyphOf } from '../chess/pieces';
import { Big, SayAgain, ToPieces } from './buttons';
import { lessonAfter, type ChessLesson } from './lessons';
import { stickerSay } from './words';

/** Speech waits this long, so that the cheer is heard first. */
const CHEER_MS = 900;

interface Props {
  lesson: ChessLesson;
  earned: number;
  voice: Voice;
  /** Called without a lesson to open the real game. */
  onOpen: (lesson?: ChessLesson) => void;
  onMenu: () => void;
}

export function Sticker({ lesson, earned, voice, onOpen, onMenu }: Props) {
  const later = useLater();
  const { say } = voice;
  const text = stickerSay(lesson);
  const next = lessonAfter(lesson);
  useEffect(() => {
    play('yay');
    later(() => say(text), CHEER_MS);
  }, [later, say, text]);

  return (
    <View style={s.page}>
      <Pop style={s.disc}>
        <Text style={s.glyph}>{glyphOf(`w${lesson.pt}`)}</Text>
        <Text style={s.medal}>🏅</Text>
      </Pop>
      <H style={s.heading}>{`🎉 You learned the ${lesson.name}!`}</H>
      {earned > 0 && <Text style={s.earned}>{rewardLine({ earned }, 'learn')}</Text>}
      <Big
        emoji={next ? '▶️' : '♟️'}
        label={next ? `Next: ${next.title}` : 'Play a real game'}
        filled
        onPress={() => onOpen(next)}
      />
      <Row style={s.buttons}>
        <SayAgain voice={voice} text={text} />
        <ToPieces onPress={onMenu} />
      </Row>
    </View>
  );
}

const s = themed(() => ({
  page: { alignItems: 'center', gap: 18, paddingTop: 24 },
  disc: { ...circle(230), alignItems: 'center', justifyContent: 'center', backgroundColor: c.mustard },
  glyph: { fontSize: 150, lineHeight: 180, color: HUE.ink },
  medal: { position: 'absolute', right: -8, bottom: -8, fontSize: 72 },
  heading: { fontSize: 28, textAlign: 'center' },
  earned: { fontSize: 22, fontWeight: '800', color: legible(c.basil) },
  buttons: { alignSelf: 'stretch', justifyContent: 'center' },
}));
