import { Fragment, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { LessonPlay } from '@/features/games/board/lessons/LessonPlay';
import type { ChessLesson } from '@/features/games/board/lessons/lessons';
import { Menu, WhoIs } from '@/features/games/board/lessons/Menu';
import { RealGame } from '@/features/games/board/lessons/RealGame';
import { Sticker } from '@/features/games/board/lessons/Sticker';
import { useStickers } from '@/features/games/board/lessons/useStickers';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { PlayerBar } from '@/kits/games/players/PlayerBar';
import { usePlayer } from '@/kits/games/players/usePlayers';
import type { GamesPerson, PlayerChoice } from '@/kits/games/records';
import { GettingReady } from '@/kits/games/views/GettingReady';
import { useVoice } from '@/kits/games/voice/useVoice';
import { useMoneyName } from '@/kits/money/names';

type View =
  | { is: 'menu' }
  | { is: 'lesson'; lesson: ChessLesson }
  | { is: 'sticker'; lesson: ChessLesson; earned: number }
  | { is: 'game' };

const TITLE = '♟️ Learn chess';

export default function LearnChess() {
  useTheme();
  useMoneyName();
  const voice = useVoice();
  const page = useRef<ScrollView>(null);
  const [view, setView] = useState<View>({ is: 'menu' });
  const { info, error, player: learner, choose, passOn } = usePlayer(view.is === 'menu');
  const { stickers, addSticker } = useStickers();

  function show(next: View) {
    voice.stop();
    setView(next);
    page.current?.scrollTo({ y: 0, animated: false });
  }
  const toMenu = () => show({ is: 'menu' });

  function open(lesson?: ChessLesson) {
    passOn();
    show(lesson ? { is: 'lesson', lesson } : { is: 'game' });
  }

  function changeLearner([id]: PlayerChoice) {
    if (id === learner?.id) return;
    show(view.is === 'sticker' ? { is: 'menu' } : view);
    choose(id);
  }

  function viewFor(person: GamesPerson, learned: string[]) {
    const shared = { learner: person, voice };
    switch (view.is) {
      case 'menu':
        return <Menu {...shared} learned={learned} onOpen={open} />;
      case 'lesson':
        return (
          <LessonPlay
            {...shared}
            lesson={view.lesson}
            onMenu={toMenu}
            onLearned={() => addSticker(person.id, view.lesson.name)}
            onDone={(earned) => show({ is: 'sticker', lesson: view.lesson, earned })}
          />
        );
      case 'sticker':
        return (
          <Sticker voice={voice} lesson={view.lesson} earned={view.earned} onOpen={open} onMenu={toMenu} />
        );
      case 'game':
        return <RealGame {...shared} passOn={passOn} onMenu={toMenu} />;
    }
  }

  const ready = info && stickers;
  return (
    <Screen
      title={view.is === 'lesson' ? `${TITLE}: ${view.lesson.title}` : TITLE}
      scrollRef={page}
      wide={!!learner}
    >
      {!ready && <GettingReady error={error} />}
      {ready && !learner && <WhoIs info={info} voice={voice} onPick={changeLearner} />}
      {ready && learner && (
        <Fragment key={learner.id}>
          <PlayerBar
            info={info}
            players={[learner.id]}
            max={1}
            versus={view.is === 'game' ? 'cpu' : undefined}
            onChange={changeLearner}
          />
          {viewFor(learner, stickers[learner.id] ?? [])}
        </Fragment>
      )}
    </Screen>
  );
}
