import { c, themed } from '../theme';
import { Sheet, type SheetProps } from './Sheet';

/** A question on a card in the middle of the window. A tap beside it does not close it unless asked for. */
export function Dialog(props: Omit<SheetProps, 'anchor'>) {
  return (
    <Sheet
      anchor="center"
      maxWidth={440}
      layer="confirm"
      backdropCloses={false}
      panelStyle={s.card}
      contentStyle={s.content}
      {...props}
    />
  );
}

const s = themed(() => ({
  card: { borderRadius: 18, borderWidth: 2, backgroundColor: c.card },
  content: { padding: 20, gap: 14 },
}));
