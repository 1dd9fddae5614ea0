/*
 * Plays a search for hidden things in a picture: the wanted ones stand in a row above, and a tap
 * on one in the scene marks it as found. The width is measured first, then the picture is made
 * once for it, and from there only its scale changes. Targets are known by their index throughout,
 * which ties together the row, the finds, the hint and the rings.
 */
import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { useFlash } from '@/foundation/ui/hooks/useFlash';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { useMeasuredWidth } from '@/foundation/ui/hooks/useSize';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Row } from '@/foundation/ui/layout';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { RIGHT } from '@/kits/games/views/look';
import { Glyph, squareStyle } from '../kit/boardViews';
import { makeHiddenPicture, reachOf, ringOf, SMALLEST_THING } from './hiddenPicture';
import { Ring, Scene } from './Scene';
import { useFinds } from './useFinds';

/** The height that the page needs besides the picture. */
const AROUND_PICTURE = 235;
const HINT_AFTER_MS = 30_000;
const HINT_MS = 2500;

export function FindIt(props: GameProps) {
  // The width is 0 until the first layout. Search has to wait for it, since it makes its picture
  // from the width it first receives and keeps that picture.
  const { width, onLayout } = useMeasuredWidth();
  return (
    <View onLayout={onLayout} style={s.game}>
      {width > 0 && <Search {...props} room={width} />}
    </View>
  );
}

function Search({ mode, opts, onEnd, room }: GameProps & { room: number }) {
  const later = useLater();
  const [picture] = useState(() => makeHiddenPicture(mode, opts.theme, room));
  const { targets } = picture;
  const { found, tap } = useFinds(targets.map(reachOf), () =>
    onEnd({ result: 'win' }, 'You found them all! 🎉'),
  );
  // Holds the index of the target being hinted at. The button picks the first one not yet found;
  // with none left the index is −1, which matches no target.
  const [hinted, showHint] = useFlash<number>(HINT_MS);
  const [offersHint, offerHint] = useState(false);
  useEffect(() => later(() => offerHint(true), HINT_AFTER_MS), [later]);

  // The picture is made once. In a low window, or when the device is turned, it only shrinks to fit, and where its things
  // would get too small, the page scrolls.
  const fitting = (useWindowDimensions().height - AROUND_PICTURE) / picture.height;
  const legible = SMALLEST_THING / Math.min(...picture.spots.map(({ s }) => s));
  // For a picture 500 high, a window of 635 leaves 400, so fitting is 0.8. If legible is 0.5, the
  // scale is 0.8, provided the width allows it. A window of 435 would give 0.4, so legible wins
  // and the picture is 250 high, more than the 200 left. It is never enlarged, and the width
  // limits it in any case.
  const scale = Math.min(1, room / picture.width, Math.max(fitting, legible));
  const box = useNarrow() ? 50 : 68;
  return (
    <>
      <Row aria-label="Things to find" style={s.wanted}>
        <H>Find:</H>
        {targets.map(({ e }, i) => (
          <View key={e} style={[squareStyle(box, c.card), s.target, found.includes(i) && s.found]}>
            <Glyph size={box * 0.6} style={found.includes(i) && s.faded}>
              {e}
            </Glyph>
          </View>
        ))}
        {/* Its place is kept, so that the picture doesn't jump under a searching finger. */}
        <View style={s.hintPlace}>
          {offersHint && (
            <Btn label="💡 Hint" onPress={() => showHint(targets.findIndex((_, i) => !found.includes(i)))} />
          )}
        </View>
      </Row>
      <Scene label="the picture" size={picture} scale={scale} items={picture.spots} onTap={tap}>
        {targets.map((target, i) => {
          if (!found.includes(i) && i !== hinted) return null;
          const color = found.includes(i) ? c.basil : c.mustard;
          // The colour is part of the key, so a hinted target that is then found gets a new ring
          // and not a recoloured one.
          return <Ring key={`${i} ${color}`} around={ringOf(target)} color={color} scale={scale} />;
        })}
      </Scene>
    </>
  );
}

const s = themed(() => ({
  game: { alignItems: 'center', gap: 10 },
  wanted: { justifyContent: 'center', gap: 7 },
  hintPlace: { minWidth: 110, minHeight: 48, justifyContent: 'center' },
  target: { borderRadius: 14, borderWidth: 3, borderColor: c.line },
  found: { borderColor: c.basil, backgroundColor: RIGHT },
  faded: { opacity: 0.45 },
}));
