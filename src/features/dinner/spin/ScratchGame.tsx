import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { DragSurface } from '@/foundation/ui/DragSurface';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { themed } from '@/foundation/ui/theme';
import { DBtn } from '../kit/buttons';
import { dinnerPalette, HEAD } from '../kit/look';
import { rnd } from '../kit/random';
import { drawOne } from './draws';
import { EASE_OUT } from './easing';
import { Glide } from './Glide';
import { Hint, NeedMore } from './notes';
import type { SpinProps } from './records';
import { CARD, isRevealed, scratch, UNSCRATCHED, type Point } from './scratchCard';
import { Silver, Stripes } from './ticketDrawings';
import { useDraw } from './useDraw';

const FEWEST = 1;
const FADE_MS = 400;
const RESULT_MS = 600;

/** The silver over a prize. However many moves of the finger arrive, it redraws once a frame. */
function Coating({ onRevealed }: { onRevealed: () => void }) {
  const [shown, setShown] = useState(UNSCRATCHED);
  const scratches = useRef(UNSCRATCHED);
  const last = useRef<Point | undefined>(undefined);
  const width = useRef(1);
  const frame = useRef<number | undefined>(undefined);
  const later = useLater();

  useEffect(() => () => cancelAnimationFrame(frame.current ?? 0), []);

  function scratchTo({ x, y }: Point) {
    if (isRevealed(scratches.current)) return;
    const scale = CARD.width / width.current;
    const point = { x: x * scale, y: y * scale };
    scratches.current = scratch(scratches.current, last.current, point);
    last.current = point;
    frame.current ??= requestAnimationFrame(() => {
      frame.current = undefined;
      setShown(scratches.current);
    });
    if (isRevealed(scratches.current)) later(onRevealed, RESULT_MS);
  }

  return (
    <DragSurface
      role="img"
      aria-label="Scratch here"
      on={() => !isRevealed(scratches.current)}
      grant={scratchTo}
      move={scratchTo}
      release={() => (last.current = undefined)}
      onLayout={({ nativeEvent }) => (width.current = nativeEvent.layout.width || 1)}
      style={StyleSheet.absoluteFill}
    >
      <Glide what="opacity" to={isRevealed(shown) ? 0 : 1} ms={FADE_MS} curve={EASE_OUT} style={s.fill}>
        <Silver tiles={shown.tiles} />
      </Glide>
    </DragSurface>
  );
}

export function ScratchGame({ items, onResult, wide }: SpinProps & { wide: boolean }) {
  const [ticket, setTicket] = useDraw(items, FEWEST, () => ({ prize: drawOne(items, rnd), number: 0 }));
  if (!ticket) return <NeedMore n={FEWEST} />;

  return (
    <View style={[s.game, !wide && s.narrow]}>
      <Hint>Scratch the silver with your finger.</Hint>
      <View style={[s.border, wide ? s.plainBorder : s.dashedBorder]}>
        <View style={s.card}>
          <Stripes />
          <Text style={s.tonight}>Tonight:</Text>
          <Text numberOfLines={3} style={[s.prize, wide && s.widePrize]}>
            {ticket.prize.name}
          </Text>
          <Coating key={ticket.number} onRevealed={() => onResult(ticket.prize)} />
        </View>
      </View>
      <View style={s.under}>
        <DBtn
          label="New ticket"
          onPress={() => setTicket({ prize: drawOne(items, rnd), number: ticket.number + 1 })}
        />
      </View>
    </View>
  );
}

const s = themed(() => ({
  game: { width: '100%' },
  narrow: { maxWidth: 420, alignSelf: 'center' },
  border: { borderWidth: 3, overflow: 'hidden' },
  dashedBorder: { borderStyle: 'dashed', borderRadius: 18, borderColor: dinnerPalette().mustard },
  plainBorder: { borderColor: dinnerPalette().line },
  card: { aspectRatio: CARD.width / CARD.height, alignItems: 'center', justifyContent: 'center' },
  tonight: { fontSize: 13.5, color: HUE.ink },
  prize: {
    ...HEAD,
    paddingHorizontal: 16,
    fontSize: 26,
    lineHeight: 30,
    textAlign: 'center',
    color: HUE.ink,
  },
  widePrize: { fontSize: 32, lineHeight: 37 },
  fill: { flex: 1 },
  under: { marginTop: 12, flexDirection: 'row', justifyContent: 'center' },
}));
