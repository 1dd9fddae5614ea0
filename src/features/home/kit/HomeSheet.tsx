import { useLeftAlone } from '@/foundation/ui/hooks/useLeftAlone';
import { Sheet, type SheetProps } from '@/foundation/ui/overlay/Sheet';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

type Props = Pick<SheetProps, 'title' | 'label' | 'maxWidth' | 'onClose' | 'backdropCloses' | 'children'>;

/** The frame of the home screen's sheets: a card in the middle of the window. */
export function HomeSheet({ title, label = title, children, ...sheet }: Props) {
  useLeftAlone(() => sheet.onClose?.());
  return (
    <Sheet
      anchor="center"
      label={label}
      backdropStyle={s.backdrop}
      panelStyle={s.panel}
      contentStyle={s.content}
      {...sheet}
    >
      {!!title && <H style={s.title}>{title}</H>}
      {children}
    </Sheet>
  );
}

const s = themed(() => ({
  backdrop: { backgroundColor: 'rgba(43, 33, 24, 0.55)' },
  panel: { width: '92%', maxHeight: '90%', borderRadius: 24, borderWidth: 2, backgroundColor: c.card },
  content: { padding: 24, gap: 16, alignItems: 'center' },
  title: { fontSize: 24, textAlign: 'center' },
}));
