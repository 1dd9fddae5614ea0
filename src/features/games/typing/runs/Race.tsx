import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { MINUTE_MS } from '@/foundation/clock/units';
import { personColor } from '@/foundation/ui/personColor';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { ND } from '@/kits/games/views/look';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import { RunButtons } from '../Buttons';
import { Hands } from '../keys/Hands';
import { KeyCatcher } from '../keys/KeyCatcher';
import { fingerOf } from '../keys/layout';
import { PictureKeyboard } from '../keys/PictureKeyboard';
import { KEYS_PER_WORD } from '../scoring';
import { usePage } from '../usePage';
import { raceClosing } from '../verdict';
import { raceLine } from '../words';
import { FloatingSlowDown, Line } from './runViews';
import { canRead, useRun, type RunProps } from './useRun';
import { useTyper } from './useTyper';

const HOP_MS = 160;
const HOP = Easing.out(Easing.quad);
/** The combined width of the racer and the flag. */
const LANE_END = 92;

function introFor(best: number): string {
  return best > 0
    ? `Rocket race! Type the line as fast as you can, but press the right keys. Beat your ghost: your best is ${Math.round(best)} words a minute.`
    : 'Rocket race! Type the line to fly your rocket to the flag. Press the right keys to go fast.';
}

/** One line against a ghost that types it at the player's best speed. */
export function Race({ best: bestSoFar, ...run }: RunProps & { best: number }) {
  const { voice, person, onExit } = run;
  const { width, height, narrow } = usePage();
  // A late answer about the last race must not change the ghost in mid-flight.
  const [{ line, best }] = useState(() => ({ line: raceLine(person.name), best: bestSoFar }));
  const end = useRun('race', run);
  const { pos, next, wrong, slow, key } = useTyper(line, (stats) =>
    end(stats, (res) => raceClosing(stats, res, best)),
  );
  const racing = next !== undefined;

  const intro = introFor(best);
  const lineSays = `The line says: ${line}.`;
  const reads = canRead(person);
  useSayOnChange(voice, reads ? intro : `${intro} ${lineSays}`);

  const rocket = useGlide(pos / line.length, HOP_MS, HOP, pos > 0);
  const ghostMs = (line.length / KEYS_PER_WORD / best) * MINUTE_MS;
  const ghost = useGlide(1, ghostMs, Easing.linear, best > 0 && pos > 0 && racing);
  const laneWidth = Math.min(width, 900);

  return (
    <View style={s.page}>
      <View>
        <Lane racer="🚀" name={person.name} color={personColor(person)} width={laneWidth} at={rocket} />
        {best > 0 && <Lane racer="👻" name="Your best" color={c.line} width={laneWidth} at={ghost} />}
      </View>
      {best <= 0 && (
        <P muted style={s.centred}>
          No ghost yet: this race sets your record.
        </P>
      )}
      <Line text={line} pos={pos} size={narrow ? 26 : 36} />
      {slow && <FloatingSlowDown />}
      <Hands finger={fingerOf(next)} small />
      <PictureKeyboard
        width={Math.min(width, 760)}
        maxHeight={height - 450}
        next={next}
        wrong={wrong}
        numbers={false}
        onKey={key}
      />
      <RunButtons voice={voice} again={reads ? intro : lineSays} onExit={onExit} />
      <KeyCatcher on={racing} onKey={key} />
    </View>
  );
}

/** A place between 0 and 1 that glides to `toValue` while `moving`, and otherwise stays where it is. */
function useGlide(toValue: number, duration: number, easing: (t: number) => number, moving: boolean) {
  const [at] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!moving) return;
    const glide = Animated.timing(at, { toValue, duration, easing, useNativeDriver: ND });
    glide.start();
    return glide.stop;
  }, [at, toValue, duration, easing, moving]);
  return at;
}

interface LaneProps {
  racer: string;
  name: string;
  color: string;
  width: number;
  at: Animated.Value;
}

function Lane({ racer, name, color, width, at }: LaneProps) {
  const translateX = at.interpolate({ inputRange: [0, 1], outputRange: [0, width - LANE_END] });
  return (
    <View role="img" aria-label={name} style={[s.lane, { width, borderBottomColor: color }]}>
      <Animated.Text style={[s.racer, { transform: [{ translateX }] }]}>{racer}</Animated.Text>
      <Text style={s.flag}>🏁</Text>
    </View>
  );
}

const s = StyleSheet.create({
  page: { gap: 6 },
  centred: { textAlign: 'center' },
  lane: {
    alignSelf: 'center',
    height: 68,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 3,
  },
  racer: { fontSize: 41.6 },
  flag: { fontSize: 36 },
});
