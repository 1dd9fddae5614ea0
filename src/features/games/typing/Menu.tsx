import { Text } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Row } from '@/foundation/ui/layout';
import { Place, Places } from '@/foundation/ui/Places';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { SayAgain } from '@/kits/games/views/BigButton';
import { RIGHT } from '@/kits/games/views/look';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import type { Voice } from '@/kits/games/voice/useVoice';
import { useTileWidth } from '../kit/useTileWidth';
import { TypingHelp } from './Buttons';
import { greeting, LESSONS, spokenTitle, type TypingLesson } from './lessons';
import type { TypingView } from './records';
import { usePage } from './usePage';

const TYPING_GAMES = [
  {
    mode: 'fall',
    emoji: '🌧',
    title: 'Falling letters',
    sub: 'Type each letter before it lands',
    color: HUE.sky,
  },
  { mode: 'fallw', emoji: '🔤', title: 'Falling words', sub: 'Short words', color: HUE.basil },
  { mode: 'falln', emoji: '👪', title: 'Our names', sub: 'Our family’s names and words', color: HUE.plum },
  { mode: 'race', emoji: '🚀', title: 'Rocket race', sub: 'Race your own best', color: HUE.tomato },
  { mode: 'chart', emoji: '📊', title: 'My week', sub: 'Words a minute, week by week', color: HUE.slate },
] as const;

const SMALL_TILE_BELOW = 115;

const STANDINGS = {
  passed: { mark: '✅', spoken: ', passed' },
  current: { mark: '👉', spoken: '' },
  locked: { mark: '🔒', spoken: ', not open yet' },
};

interface Props {
  voice: Voice;
  name: string;
  /** The keys of the lessons that the player has passed. */
  mine: readonly string[];
  next: number;
  onPick: (view: TypingView) => void;
}

export function Menu({ voice, name, mine, next, onPick }: Props) {
  const { width, narrow } = usePage();
  const tileWidth = narrow ? Math.floor((width - 24) / 3) : Math.min(124, Math.floor((width - 60) / 7));
  const gameWidth = useTileWidth(160);
  const hello = greeting(name, next);
  useSayOnChange(voice, hello);

  return (
    <>
      <Row>
        <SayAgain voice={voice} text={hello} />
      </Row>
      <H>🏠 Lessons</H>
      <Row style={s.tiles}>
        {LESSONS.map((lesson, li) => {
          const notPassed = li === next ? 'current' : 'locked';
          const standing = mine.includes(lesson.key) ? 'passed' : notPassed;
          const open = () =>
            standing === 'locked'
              ? voice.say(`Pass ${spokenTitle(next)} first.`)
              : onPick({ k: 'lesson', li });
          return (
            <LessonTile
              key={lesson.key}
              lesson={lesson}
              n={li + 1}
              standing={standing}
              width={tileWidth}
              onPress={open}
            />
          );
        })}
      </Row>
      <H>🎮 Games</H>
      <Places least={gameWidth}>
        {TYPING_GAMES.map(({ mode, emoji, title, sub, color }) => (
          <Place key={mode} least={gameWidth}>
            <Tap
              onPress={() => onPick(mode === 'race' || mode === 'chart' ? { k: mode } : { k: 'fall', mode })}
              pressedOpacity={0.85}
              style={[s.game, { backgroundColor: color }]}
            >
              <Text style={s.gameEmoji}>{emoji}</Text>
              <Text style={s.gameTitle}>{title}</Text>
              <Text style={s.gameSub}>{sub}</Text>
            </Tap>
          </Place>
        ))}
      </Places>
      <Row>
        <TypingHelp />
      </Row>
    </>
  );
}

interface TileProps {
  lesson: TypingLesson;
  n: number;
  standing: keyof typeof STANDINGS;
  width: number;
  onPress: () => void;
}

function LessonTile({ lesson: { row, title }, n, standing, width, onPress }: TileProps) {
  const { mark, spoken } = STANDINGS[standing];
  const onGreen = standing === 'passed' && s.onGreen;
  return (
    <Tap
      label={`Lesson ${n}: ${title}${spoken}`}
      onPress={onPress}
      style={[s.lesson, { width, minHeight: 0.8 * width }, s[standing]]}
    >
      <Text style={[s.row, onGreen]}>{row}</Text>
      <Text style={[s.title, width < SMALL_TILE_BELOW && s.smallTitle, onGreen]}>{title}</Text>
      <Text style={s.mark}>{mark}</Text>
    </Tap>
  );
}

const s = themed(() => ({
  tiles: { alignItems: 'stretch' },
  lesson: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 3,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  passed: { borderColor: c.basil, backgroundColor: RIGHT },
  current: { borderWidth: 6, borderColor: c.mustard, boxShadow: `0 0 14px ${c.mustard}` },
  locked: { opacity: 0.45 },
  onGreen: { color: HUE.ink },
  row: { fontSize: 12, fontWeight: '700', textAlign: 'center', color: c.muted },
  title: { fontSize: 22, fontWeight: '800', textAlign: 'center', color: c.ink },
  smallTitle: { fontSize: 17 },
  mark: { fontSize: 20 },
  game: { flexGrow: 1, flexShrink: 1, minHeight: 110, padding: 12, gap: 2, borderRadius: 18 },
  gameEmoji: { fontSize: 32, color: '#fff' },
  gameTitle: { fontSize: 19, fontWeight: '800', color: '#fff' },
  gameSub: { fontSize: 13, fontWeight: '600', color: '#fff' },
}));
