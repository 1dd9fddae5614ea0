import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { clamp } from '@/foundation/clamp';
import { range } from '@/foundation/range';
import { Badge } from '@/foundation/ui/Badge';
import { HUE } from '@/foundation/ui/colors';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { useKeys } from '@/foundation/ui/keyboard/useKeyboard';
import { KeyGroup } from '@/foundation/ui/KeyGroup';
import { Pill } from '@/foundation/ui/Pill';
import { Tap } from '@/foundation/ui/Tap';
import { c, darkNow, themed } from '@/foundation/ui/theme';
import { BigButton, type BigButtonProps } from '@/kits/games/views/BigButton';
import { RIGHT } from '@/kits/games/views/look';
import { Pop } from '@/kits/games/views/Pop';
import { usePlayVoice } from '../kit/playVoice';
import { useWide } from '../kit/useFit';
import { MAX_MISSES, misses, over, type HangGame, type Picked, type Seat } from './hangmanRules';

export const SEAT_COLORS = [HUE.sky, HUE.tomato] as const;

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

export function Column({ children }: { children: ReactNode }) {
  return <View style={s.column}>{children}</View>;
}

interface BoardProps {
  game: HangGame;
  /** The word's group, where a hint may be asked for. */
  hint?: Picked;
  onGuess: (letter: string) => void;
}

export function Board({ game, hint, onGuess }: BoardProps) {
  const ended = over(game);
  return (
    <>
      <Balloons game={game} />
      <Slots game={game} show={ended} />
      {/* The place is kept, so that the keys don't jump under the finger. */}
      {hint && <View style={s.hintPlace}>{!ended && <Hint picked={hint} />}</View>}
      <Keys got={game.got} off={ended} onPress={onGuess} />
    </>
  );
}

function Balloons({ game }: { game: HangGame }) {
  const fontSize = Math.min(40, Math.floor((useWide().width - 40) / MAX_MISSES / 1.35));
  const left = MAX_MISSES - misses(game);
  return (
    <View role="img" aria-label={`${left} of ${MAX_MISSES} balloons left`} style={s.row}>
      {range(MAX_MISSES).map((place) => {
        const emoji = place < left ? '🎈' : '💥';
        return (
          <Pop key={`${place} ${emoji}`}>
            <Text style={{ fontSize }}>{emoji}</Text>
          </Pop>
        );
      })}
    </View>
  );
}

function Slots({ game: { word, got }, show }: { game: HangGame; show: boolean }) {
  const room = Math.min(useWide().width, 960) - 40;
  const gap = word.length > 9 ? 4 : 8;
  const width = clamp(Math.floor((room - gap * (word.length - 1)) / word.length), 22, 40);
  const slots = [...word].map((letter) => (got[letter] || show ? letter : ''));
  return (
    <View role="img" aria-label={slots.map((letter) => letter || 'blank').join(' ')} style={[s.row, { gap }]}>
      {slots.map((letter, place) => (
        <View key={place} style={[s.slot, { width, height: width * 1.25 }]}>
          <Text style={[s.slotLetter, { fontSize: Math.round(width * 0.85) }, !got[letter] && s.unguessed]}>
            {letter}
          </Text>
        </View>
      ))}
    </View>
  );
}

function Hint({ picked }: { picked: Picked }) {
  const [asked, setAsked] = useState(false);
  const { say } = usePlayVoice();
  function ask() {
    setAsked(true);
    say(picked.say);
  }
  return (
    <Pill
      label={`💡 ${asked ? picked.hint : 'Hint'}`}
      fontSize={20}
      minHeight={48}
      onPress={ask}
      style={[s.hint, asked && s.askedHint]}
    />
  );
}

interface KeysProps {
  got?: HangGame['got'];
  off?: boolean;
  onPress: (letter: string) => void;
  /** Gets what else is typed on a real keyboard, and returns whether it took that. */
  onOtherKey?: (key: string) => boolean;
}

export function Keys({ got = {}, off, onPress, onOtherKey }: KeysProps) {
  const narrow = useNarrow();
  const view = useKeys((key) => {
    const letter = key.toUpperCase();
    if (!LETTERS.includes(letter)) return onOtherKey?.(key) ?? false;
    onPress(letter);
    return true;
  });
  return (
    <KeyGroup ref={view} style={[s.keys, narrow && s.closeKeys]}>
      {LETTERS.map((letter) => {
        const used = letter in got;
        return (
          <Tap
            key={letter}
            rapid
            disabled={used || off}
            onPress={() => onPress(letter)}
            style={[s.key, used && s.used, got[letter] && s.right]}
          >
            <Text style={[s.keyLetter, used && s.usedLetter]}>{letter}</Text>
          </Tap>
        );
      })}
    </KeyGroup>
  );
}

export function BigKey({ color = c.line, ...button }: BigButtonProps) {
  return <BigButton {...button} color={color} style={s.bigKey} />;
}

export function SeatBadge({ seat, children }: { seat: Seat; children: string }) {
  return <Badge size="big" text={children} color={SEAT_COLORS[seat]} style={s.badge} />;
}

const s = themed(() => ({
  column: { alignItems: 'center', gap: 14 },
  row: { flexDirection: 'row', justifyContent: 'center' },
  slot: { alignItems: 'center', justifyContent: 'flex-end', borderBottomWidth: 4, borderBottomColor: c.ink },
  slotLetter: { fontWeight: '800', color: c.ink },
  unguessed: { color: c.tomato },
  hintPlace: { minHeight: 48 },
  hint: { paddingHorizontal: 20, borderColor: c.mustard },
  askedHint: { borderColor: 'transparent', backgroundColor: 'transparent' },
  keys: { maxWidth: 640, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  closeKeys: { gap: 4 },
  key: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  // On the dark page both would be the same grey, and brighter than the keys that are left.
  used: { backgroundColor: '#EEE', opacity: darkNow() ? 0.2 : 0.6 },
  right: { backgroundColor: RIGHT, borderColor: c.basil, opacity: darkNow() ? 0.85 : 0.6 },
  keyLetter: { fontSize: 24, fontWeight: '800', color: c.ink },
  usedLetter: { color: HUE.ink },
  bigKey: { minWidth: 120 },
  badge: { paddingHorizontal: 18, fontSize: 20, textAlign: 'center' },
}));
