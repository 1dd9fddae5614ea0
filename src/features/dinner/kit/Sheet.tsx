import { createContext, use, useLayoutEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { Row } from '@/foundation/ui/layout';
import { useReachOf } from '@/foundation/ui/overlay/foot';
import { Sheet as BaseSheet } from '@/foundation/ui/overlay/Sheet';
import { useStrayTouch } from '@/foundation/ui/overlay/useStrayTouch';
import { H } from '@/foundation/ui/text';
import { c, scaledSize, themed } from '@/foundation/ui/theme';
import { HEIGHT } from '@/foundation/ui/widths';
import { XBtn } from './buttons';
import { HEAD, useWide } from './look';
import { SheetHandle } from './SheetHandle';

const NARROW_MAX = 720;

const Enclosing = createContext<{ wide: boolean; setTitle?: (title: string) => void }>({ wide: false });

/** Whether the enclosing sheet is in its wide form. */
export const useSheetWide = (): boolean => use(Enclosing).wide;

/** Whether it also has the height for a tall picture and for rows that wrap. A small tablet's has not. */
export function useSheetRoomy(): boolean {
  const { height } = useWindowDimensions();
  return useSheetWide() && height >= scaledSize(HEIGHT.roomy);
}

interface Props {
  /** True by default. */
  open?: boolean;
  onClose: () => unknown;
  children: ReactNode;
  /** A row of actions that stays in sight. */
  footer?: ReactNode;
  /** Drawn above the sheet, such as confetti. */
  overlay?: ReactNode;
  wideMax?: number;
  /** Its name for screen readers, where it has no `SheetHead`. */
  label?: string;
}

/** Every dinner dialog: a card in the middle of a wide window, a bottom sheet on any other. */
export function Sheet({ open = true, ...props }: Props) {
  return open && <OpenSheet {...props} />;
}

function OpenSheet({ onClose, children, footer, overlay, wideMax = 1100, label }: Props) {
  const { wide, height } = useWide();
  const insets = useSafeAreaInsets();
  // These chips lie above sheets, and would cover a footer's buttons.
  const chips = useReachOf('turnChip', 'offlineChip');
  const [title, setTitle] = useState<string>();
  const [offset, setOffset] = useState(0);
  const [closed, setClosed] = useState(false);
  const told = useRef(false);
  const isStray = useStrayTouch();
  const enclosing = useMemo(() => ({ wide, setTitle }), [wide]);

  const close = useStable(() => {
    if (told.current) return;
    told.current = true;
    setClosed(true);
    onClose();
  });
  if (closed) return null;

  const foot = !!footer && (
    <Enclosing value={enclosing}>
      <Row style={[s.footer, !wide && { paddingBottom: 12 + insets.bottom + chips }]}>{footer}</Row>
    </Enclosing>
  );
  return (
    <BaseSheet
      label={label ?? title}
      anchor={wide ? 'center' : 'bottom'}
      maxWidth={wide ? wideMax : NARROW_MAX}
      onClose={close}
      panelStyle={{
        maxHeight: wide ? Math.min(height * 0.94, height - 2 * chips) : '92%',
        flexShrink: 1,
        transform: [{ translateY: offset }],
      }}
      contentStyle={[s.content, !!footer && s.aboveFooter]}
      head={<SheetHandle onMove={setOffset} isStray={isStray} onClose={close} />}
      foot={foot}
      overlay={overlay}
    >
      <Enclosing value={enclosing}>{children}</Enclosing>
    </BaseSheet>
  );
}

/** The sheet's title, which is also its name for screen readers, and its close button. */
export function SheetHead({ title, onClose }: { title: string; onClose: () => unknown }) {
  const { setTitle } = use(Enclosing);
  useLayoutEffect(() => setTitle?.(title), [setTitle, title]);
  return (
    <View style={s.head}>
      <H style={s.title}>{title}</H>
      <XBtn onPress={onClose} />
    </View>
  );
}

const s = themed(() => ({
  content: { paddingTop: 0 },
  aboveFooter: { paddingBottom: 18 },
  footer: { gap: 8, paddingHorizontal: 18, paddingVertical: 12, borderTopWidth: 1, borderTopColor: c.line },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { ...HEAD, flex: 1, minWidth: 120, fontSize: 23 },
}));
