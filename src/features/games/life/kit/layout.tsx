import { use, useEffect, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Columns as BaseColumns } from '@/foundation/ui/Columns';
import { Card, Row } from '@/foundation/ui/layout';
import { PageScrollContext, useScrollTo } from '@/foundation/ui/scroll';
import { Pop } from '@/kits/games/views/Pop';

interface Holder {
  children: ReactNode;
}

export function BigRow({ style, ...rest }: ViewProps) {
  return <Row style={[s.bigRow, style]} {...rest} />;
}

/** Picture cards, each as high as the highest of its line. */
export function Grid({ label, children }: Holder & { label?: string }) {
  return (
    <BigRow aria-label={label} style={s.grid}>
      {children}
    </BigRow>
  );
}

export function Columns({ least = 380, children }: Holder & { least?: number }) {
  return (
    <BaseColumns level least={least}>
      {children}
    </BaseColumns>
  );
}

/** A card with everything in its middle. */
export function Stage({ color, style, children }: Holder & { color?: string; style?: StyleProp<ViewStyle> }) {
  return <Card style={[s.stage, !!color && { borderColor: color, borderWidth: 3 }, style]}>{children}</Card>;
}

/** Scrolls into sight when it first shows, since on a phone it may lie beyond the window. */
export function Reveal({ style, children }: Holder & { style?: StyleProp<ViewStyle> }) {
  const { target, go } = useScrollTo();
  useEffect(go, [go]);
  return (
    <View ref={target} style={[s.stack, style]}>
      {children}
    </View>
  );
}

/** A card that springs in and scrolls into sight. */
export function PopCard({ color, children }: Holder & { color: string }) {
  return (
    <Reveal style={s.grows}>
      <Pop style={s.grows}>
        <Stage color={color}>{children}</Stage>
      </Pop>
    </Reveal>
  );
}

/** One view of the many that share a page. It starts at the top, however far the last one was scrolled. */
export function Scene({ children }: Holder) {
  const page = use(PageScrollContext);
  useEffect(() => {
    page?.view.current?.scrollTo({ y: 0, animated: false });
  }, [page]);
  return <View style={s.stack}>{children}</View>;
}

const s = StyleSheet.create({
  bigRow: { gap: 12 },
  grid: { alignItems: 'stretch', justifyContent: 'center' },
  stage: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  stack: { gap: 14 },
  grows: { flexGrow: 1 },
});
