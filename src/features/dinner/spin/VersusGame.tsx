import { useState } from 'react';
import { Text, View } from 'react-native';
import { Group } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { Muted } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { Cover } from '../kit/Cover';
import { dinnerPalette, HEAD } from '../kit/look';
import { initial } from '../kit/pictures';
import { shuffled } from '../kit/random';
import { Bold } from '../kit/text';
import { choose, pairOf, roundTitle, startKnockout, winnerOf } from './knockout';
import { Hint, NeedMore } from './notes';
import type { SpinChoice, SpinProps } from './records';
import { useDraw } from './useDraw';

const FEWEST = 2;

function Entrant({ choice: { name, image, sub }, onPress }: { choice: SpinChoice; onPress: () => void }) {
  const [pressed, setPressed] = useState(false);
  return (
    <Tap
      label={name}
      onPress={onPress}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      pressedOpacity={1}
      style={[s.entrant, pressed && s.pressed]}
    >
      <View style={s.picture}>
        {image ? <Cover address={image} /> : <Text style={s.initial}>{initial(name)}</Text>}
      </View>
      <Text style={s.name}>{name}</Text>
      {!!sub && (
        <Muted small style={s.centred}>
          {sub}
        </Muted>
      )}
    </Tap>
  );
}

export function VersusGame({ items, onResult }: SpinProps) {
  const start = () => startKnockout(items, shuffled);
  const [game, setGame] = useDraw(items, FEWEST, start);
  if (!game) return <NeedMore n={FEWEST} />;

  const winner = winnerOf(game);
  if (winner) {
    return (
      <View style={s.end}>
        <Muted small>The winner is</Muted>
        <Text style={s.winner}>{winner.name}</Text>
        <DBtn label="Play again" onPress={() => setGame(start())} />
      </View>
    );
  }

  function entrant(choice: SpinChoice | undefined) {
    if (!game || !choice) return null;
    const advance = () => {
      const next = choose(game, choice);
      setGame(next);
      if (winnerOf(next)) onResult(choice);
    };
    return <Entrant key={choice.id} choice={choice} onPress={advance} />;
  }

  const [left, right] = pairOf(game);
  return (
    <View style={s.game}>
      <Hint>
        <Bold>{roundTitle(game)}</Bold> · tap the one you want more
      </Hint>
      <Group aria-label="This or That" style={s.pair}>
        {entrant(left)}
        <Text style={s.or}>or</Text>
        {entrant(right)}
      </Group>
      <Hint>{game.round.length - game.i} left in this round</Hint>
    </View>
  );
}

const s = themed(() => {
  const p = dinnerPalette();
  return {
    game: { width: '100%', maxWidth: 520, alignSelf: 'center' },
    pair: { flexDirection: 'row', gap: 8, marginBottom: 6 },
    or: { ...HEAD, alignSelf: 'center', fontSize: 16, color: p.muted },
    entrant: {
      flex: 1,
      minHeight: 200,
      gap: 6,
      padding: 10,
      borderWidth: 2,
      borderRadius: 18,
      borderColor: p.line,
      backgroundColor: p.card,
    },
    pressed: { borderColor: p.tomato },
    picture: {
      aspectRatio: 1,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: 12,
      backgroundColor: p.line2,
    },
    initial: { ...HEAD, fontSize: 35, color: p.faint },
    name: { ...HEAD, fontSize: 17, lineHeight: 20, textAlign: 'center', color: p.ink },
    centred: { textAlign: 'center' },
    end: { alignItems: 'center', gap: 10, paddingVertical: 30 },
    winner: { ...HEAD, fontSize: 25, textAlign: 'center', color: p.ink },
  };
});
