import { H } from '../text';
import { c, themed } from '../theme';
import { Sheet, type SheetProps } from './Sheet';

/** A question on a card in the middle of the window. A tap beside it does not close it unless asked for. */
export function Dialog({ title, children, ...sheet }: Omit<SheetProps, 'anchor'>) {
  return (
    <Sheet
      label={title}
      anchor="center"
      maxWidth={440}
      layer="confirm"
      backdropCloses={false}
      panelStyle={s.card}
      contentStyle={s.content}
      {...sheet}
    >
      {!!title && <H>{title}</H>}
      {children}
    </Sheet>
  );
}

const s = themed(() => ({
  card: { borderRadius: 18, borderWidth: 2, backgroundColor: c.card },
  content: { padding: 20, gap: 14 },
}));
