import { startTransition, useLayoutEffect, useReducer, useRef, useState, type ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { useFocused } from './hooks/useFocused';
import { useScrollRest } from './hooks/useScrollRest';
import { useStable } from './hooks/useStable';

interface Props {
  /** The width of the pager, and of each child. */
  width: number;
  /** The child to show, from 0. The pager goes there without animation. */
  page: number;
  /** A swipe came to rest on another page. Unless `page` then follows, the pager goes back to `page`. */
  onTurn: (page: number) => void;
  /** The pager goes to `page` again when this changes, as when the children were exchanged. */
  resetOn?: unknown;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page this many pixels from its place still counts as shown. */
const SLACK = 2;

/** Pages side by side that snap into place, turned by finger, mouse or wheel. */
export function Pager({ width, page, onTurn, resetOn, style, children }: Props) {
  const view = useRef<ScrollView>(null);
  const contentWidth = useRef(0);
  const focused = useFocused();
  const place = page * width;
  const [start] = useState({ x: place, y: 0 });
  const [strayed, noteStrayed] = useReducer((times: number) => times + 1, 0);

  const goToPlace = useStable(() => view.current?.scrollTo({ x: place, animated: false }));
  useLayoutEffect(goToPlace, [goToPlace, place, resetOn, strayed, focused]);

  // A page that grows taller under the finger must not undo the swipe.
  function onContentSize(newWidth: number) {
    if (newWidth !== contentWidth.current) goToPlace();
    contentWidth.current = newWidth;
  }

  const onRest = useStable((offset: number) => {
    if (!focused || Math.abs(offset - place) <= SLACK) return;
    const restsOn = Math.round(offset / width);
    // A transition lets the visible page be painted in place before the other pages are rearranged.
    startTransition(() => {
      if (restsOn !== page) onTurn(restsOn);
      noteStrayed();
    });
  });

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      contentOffset={start}
      onContentSizeChange={onContentSize}
      style={[{ width }, style]}
      {...useScrollRest(view, onRest)}
    >
      {children}
    </ScrollView>
  );
}
