import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Card, Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { PlayerPicker } from '@/kits/games/players/PlayerPicker';
import type { GamesInfo, GamesPerson, PlayerChoice } from '@/kits/games/records';
import { SayAgain } from '@/kits/games/views/BigButton';
import { Help } from '@/kits/games/views/Help';
import { RIGHT } from '@/kits/games/views/look';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import type { Voice } from '@/kits/games/voice/useVoice';
import { Cover } from '../../kit/Cover';
import { TILE_GAP, useTileWidth } from '../../kit/useTileWidth';
import { glyphOf } from '../chess/pieces';
import { firstUnlearned, LESSONS, type ChessLesson } from './lessons';
import { HELP_LINES, menuSay, WHO_IS_LEARNING } from './words';

const TILE = 168;

interface WhoIsProps {
  info: GamesInfo;
  voice: Voice;
  onPick: (choice: PlayerChoice) => void;
}

export function WhoIs({ info, voice, onPick }: WhoIsProps) {
  useSayOnChange(voice, WHO_IS_LEARNING);
  return (
    <>
      <Cover emoji="♟️" color="#B58863" />
      <Card>
        <H>Who is learning?</H>
        <PlayerPicker info={info} max={1} value={[]} onChange={onPick} />
      </Card>
      <Row style={{ justifyContent: 'center' }}>
        <SayAgain voice={voice} text={WHO_IS_LEARNING} />
        <Help lines={HELP_LINES} />
      </Row>
    </>
  );
}

interface MenuProps {
  learner: GamesPerson;
  voice: Voice;
  learned: readonly string[];
  /** Called without a lesson to open the real game. */
  onOpen: (lesson?: ChessLesson) => void;
}

/** Every tile opens. The order is only suggested, by the voice and the glow. */
export function Menu({ learner, voice, learned, onOpen }: MenuProps) {
  const text = menuSay(learner.name, learned);
  useSayOnChange(voice, text);
  const next = firstUnlearned(learned);
  const side = useTileWidth(TILE);

  return (
    <View style={s.menu}>
      <Row style={s.centred}>
        <SayAgain voice={voice} text={text} />
      </Row>
      <View style={s.tiles}>
        {LESSONS.map((lesson) => {
          const done = learned.includes(lesson.name);
          return (
            <Tap
              key={lesson.name}
              label={done ? `${lesson.title}, learned` : lesson.title}
              onPress={() => onOpen(lesson)}
              style={[s.tile, { width: side, height: side }, done && s.learned, lesson === next && s.glowing]}
            >
              <Text style={s.glyph}>{glyphOf(`w${lesson.pt}`)}</Text>
              <Text style={s.title}>{lesson.title}</Text>
              {done && <Text style={s.medal}>🏅</Text>}
            </Tap>
          );
        })}
        <Tap
          label="Play a real game"
          onPress={() => onOpen()}
          style={[s.tile, s.game, { width: 2 * side + TILE_GAP, height: side }, !next && s.glowing]}
        >
          <Text style={[s.glyph, s.onDark]}>{glyphOf('bp')}</Text>
          <Text style={[s.title, s.onDark]}>Play a real game</Text>
        </Tap>
      </View>
      <Row style={s.centred}>
        <Help lines={HELP_LINES} />
      </Row>
    </View>
  );
}

const s = themed(() => ({
  menu: { width: '100%', maxWidth: 4 * TILE + 3 * TILE_GAP, alignSelf: 'center', gap: 16 },
  centred: { justifyContent: 'center' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: TILE_GAP },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 3,
    borderColor: '#DCC9B2',
    backgroundColor: HUE.cream,
  },
  learned: { borderColor: c.basil, backgroundColor: RIGHT },
  glowing: { borderWidth: 6, borderColor: c.mustard, boxShadow: `0 0 18px ${c.mustard}` },
  game: { borderColor: '#5B4636', backgroundColor: HUE.ink },
  glyph: { fontSize: 84, lineHeight: 98, color: HUE.ink },
  title: { fontSize: 22, fontWeight: '800', color: HUE.ink },
  onDark: { color: HUE.cream },
  medal: { position: 'absolute', top: 6, right: 6, fontSize: 30 },
}));
