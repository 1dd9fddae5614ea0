import { useRef, useState, type ReactElement } from 'react';
import { useWindowDimensions, View, type LayoutChangeEvent } from 'react-native';
import { Pager } from '@/foundation/ui/Pager';
import { themed } from '@/foundation/ui/theme';
import { WIDTH } from '@/foundation/ui/widths';

interface Props {
  /** Each with a key, so that a page which only moves over is not drawn again. */
  pages: [previous: ReactElement, current: ReactElement, next: ReactElement];
  pageKey: string;
  onMove: (by: -1 | 1) => void;
}

const GAP = 6;
const MIDDLE = 1;
const MOVES_APART_MS = 350;
const LEAST_HEIGHT = 240;
/** What the header and the chips take of the window. */
const ABOVE = 320;
/** On a wide window the chips take one row, and the page can reach further down. */
const ABOVE_WHEN_WIDE = 184;

/** An endless pager: it always returns to the middle one of three pages. */
export function Swipe({ pages, pageKey, onMove }: Props) {
  const [width, setWidth] = useState(0);
  const size = useWindowDimensions();
  const minHeight = Math.max(LEAST_HEIGHT, size.height - (size.width < WIDTH.wide ? ABOVE : ABOVE_WHEN_WIDE));
  const movedAt = useRef(-Infinity);

  function measure({ nativeEvent }: LayoutChangeEvent) {
    const even = Math.floor(nativeEvent.layout.width / 2) * 2;
    // A covered screen measures zero, so keep the last width.
    if (even > 0) setWidth(even);
  }

  function turn(page: number) {
    if (performance.now() - movedAt.current < MOVES_APART_MS) return;
    movedAt.current = performance.now();
    onMove(page < MIDDLE ? -1 : 1);
  }

  return (
    <View onLayout={measure}>
      {width === 0 ? (
        pages[MIDDLE]
      ) : (
        <Pager width={width + GAP} page={MIDDLE} resetOn={pageKey} onTurn={turn} style={s.pager}>
          {pages.map((page, i) => (
            <View
              key={page.key}
              aria-hidden={i !== MIDDLE}
              inert={i !== MIDDLE}
              style={[s.page, { width: width + GAP, minHeight }]}
            >
              {page}
            </View>
          ))}
        </Pager>
      )}
    </View>
  );
}

const s = themed(() => ({
  pager: { marginLeft: -GAP },
  page: { paddingLeft: GAP, overflow: 'hidden' },
}));

declare module 'react-native' {
  interface ViewProps {
    /** In the browser, keeps the keyboard's focus out. */
    inert?: boolean;
  }
}
