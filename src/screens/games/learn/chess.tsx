import { useState } from 'react';
import type { ChessLesson } from '@/features/games/board/lessons/lessons';
import { LessonPlay } from '@/features/games/board/lessons/LessonPlay';
import { Menu, WhoIs } from '@/features/games/board/lessons/Menu';
import { RealGame } from '@/features/games/board/lessons/RealGame';
import { Sticker } from '@/features/games/board/lessons/Sticker';
import { useStickers } from '@/features/games/board/lessons/useStickers';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { PlayerBar } from '@/kits/games/players/PlayerBar';
import { useGamesInfo } from '@/kits/games/players/usePlayers';
import type { PlayerChoice } from '@/kits/games/records';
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
  const [learnerId, setLearnerId] = useState<string>();
  const [view, setView] = useState<View>({ is: 'menu' });
  const { info, error } = useGamesInfo(({ role, me }) => role === 'kid' && me && setLearnerId(me));
  const { stickers, addSticker } = useStickers();
  const learner = info?.people.find(({ id }) => id === learnerId);

  function show(next: View) {
    voice.stop();
    setView(next);
  }
  const toMenu = () => show({ is: 'menu' });
  const open = (lesson?: ChessLesson) => show(lesson ? { is: 'lesson', lesson } : { is: 'game' });

  function changeLearner([id]: PlayerChoice) {
    if (id === learnerId) return;
    show(view.is === 'sticker' ? { is: 'menu' } : view);
    setLearnerId(id);
  }

  if (!info || !stickers || !learner) {
    return (
      <Screen title={TITLE}>
        {info && stickers ? (
          <WhoIs info={info} voice={voice} onPick={changeLearner} />
        ) : (
          <GettingReady error={error} />
        )}
      </Screen>
    );
  }

  const shared = { learner, voice };
  return (
    <Screen
      key={`${learner.id} ${view.is}`}
      title={view.is === 'lesson' ? `${TITLE}: ${view.lesson.title}` : TITLE}
      wide
    >
      <PlayerBar
        info={info}
        players={[learner.id]}
        max={1}
        versus={view.is === 'game' ? 'cpu' : undefined}
        onChange={changeLearner}
      />
      {view.is === 'menu' && <Menu {...shared} learned={stickers[learner.id] ?? []} onOpen={open} />}
      {view.is === 'lesson' && (
        <LessonPlay
          {...shared}
          lesson={view.lesson}
          onMenu={toMenu}
          onLearned={() => addSticker(learner.id, view.lesson.name)}
          onDone={(earned) => show({ is: 'sticker', lesson: view.lesson, earned })}
        />
      )}
      {view.is === 'sticker' && (
        <Sticker voice={voice} lesson={view.lesson} earned={view.earned} onOpen={open} onMenu={toMenu} />
      )}
      {view.is === 'game' && <RealGame {...shared} onMenu={toMenu} />}
    </Screen>
  );
}
