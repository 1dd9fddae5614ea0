import { Text, View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { LiveText, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { PlayerBar } from '@/kits/games/players/PlayerBar';
import { BigButton, type BigButtonProps } from '@/kits/games/views/BigButton';
import { Pop } from '@/kits/games/views/Pop';
import { GO_GREEN } from './Guide';
import { modelAt, progressLine, stepped, type Place } from './progress';
import type { Practice } from './usePractice';
import type { Writer } from './useWriter';

interface Props {
  place: Place;
  practice: Practice;
  writer: Writer;
  wide: boolean;
  onMove: (place: Place) => void;
}

function Big({ kind, ...button }: BigButtonProps & { kind?: 'primary' | 'go' }) {
  const color = kind ? { primary: c.tomato, go: GO_GREEN }[kind] : c.line;
  return <BigButton {...button} wide color={color} filled={!!kind} style={s.big} />;
}

export function WritingPanel({ place, practice, writer, wide, onMove }: Props) {
  const { ch, name } = modelAt(place);
  const { stars, message } = practice.attempt;
  const [before, after] = [stepped(place, -1), stepped(place, 1)];

  function showMe() {
    writer.begin();
    practice.showMe();
  }

  return (
    <>
      <Row style={s.title}>
        <Text style={[s.character, wide && s.wideCharacter]}>{ch}</Text>
        <View style={s.named}>
          <Text role="heading" aria-level={2} style={s.name}>
            {name}
          </Text>
          {writer.players.length > 0 && <P muted>{progressLine(writer.rows, place.set, ch)}</P>}
        </View>
      </Row>
      <View style={s.player}>
        {writer.info && (
          <PlayerBar info={writer.info} players={writer.players} max={1} onChange={writer.choose} />
        )}
      </View>
      {/* It keeps its height, so that the paper does not change size from one stroke to the next. */}
      <View style={wide ? s.wideNews : s.narrowNews}>
        <LiveText aria-live="polite" style={[s.message, wide && s.wideMessage]}>
          {message}
        </LiveText>
        {stars !== null && (
          <Pop>
            <Text role="img" aria-label={`${stars} stars`} style={wide ? s.wideStars : s.stars}>
              {'⭐'.repeat(stars)}
            </Text>
          </Pop>
        )}
      </View>
      <View style={[s.buttons, !wide && s.inRows]}>
        <Big label={practice.demo ? '■ Stop' : '▶ Show me'} kind="primary" onPress={showMe} />
        <Big label="↺ Try again" onPress={practice.tryAgain} />
      </View>
      <View style={[s.buttons, s.inRows]}>
        <Big label={`◀ ${modelAt(before).ch}`} onPress={() => onMove(before)} />
        <Big
          label={`${modelAt(after).ch} ▶`}
          kind={stars === null ? undefined : 'go'}
          onPress={() => onMove(after)}
        />
      </View>
    </>
  );
}

const s = themed(() => ({
  title: { flexWrap: 'nowrap', gap: 14 },
  character: { fontSize: 40, lineHeight: 48, fontWeight: '900', color: c.ink },
  wideCharacter: { fontSize: 64, lineHeight: 76 },
  named: { flex: 1 },
  name: { fontSize: 22, fontWeight: '800', color: c.ink },
  // The bar often comes late, and would move the paper under a child's finger.
  player: { minHeight: 54, gap: 12 },
  wideNews: { minHeight: 140, gap: 6 },
  narrowNews: { minHeight: 70, flexDirection: 'row', alignItems: 'center', gap: 8 },
  message: { flexShrink: 1, fontSize: 18, fontWeight: '700', color: c.ink },
  wideMessage: { fontSize: 22 },
  stars: { fontSize: 34 },
  wideStars: { fontSize: 56, textAlign: 'center' },
  buttons: { gap: 10 },
  inRows: { flexDirection: 'row', flexWrap: 'wrap' },
  big: { minHeight: 52, paddingHorizontal: 8, borderRadius: 999, borderWidth: 2 },
}));
