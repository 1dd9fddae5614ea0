import { useEffect, useState } from 'react';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { Sheet } from '@/foundation/ui/overlay/Sheet';
import { P } from '@/foundation/ui/text';
import { c, legible, themed, useTheme } from '@/foundation/ui/theme';
import { lastUpdateWords } from '../../updates/updateNow';
import { MainPage } from './MainPage';
import { isGoodNews, type Menu, type MenuPageName } from './menu';
import { OtherApps } from './OtherApps';
import { NewPinPages, PinPage } from './pinPages';
import { ReleasePage, ReleaseSurePage } from './releasePages';

const CLOSES_AFTER_MS = 60_000;

/** What a kiosk otherwise hides, behind the screen's own PIN. */
export function CornerMenu({ onClose }: { onClose: () => void }) {
  useTheme();
  const [page, setPage] = useState<MenuPageName>('pin');
  const [message, setMessage] = useState('');
  const close = useStable(onClose);

  useEffect(() => void lastUpdateWords().then((words) => words && setMessage(words)), []);

  useTimeout(close, CLOSES_AFTER_MS, { restartOn: page });

  const menu: Menu = {
    show(next, words = '') {
      setPage(next);
      setMessage(words);
    },
    say: setMessage,
    async act(work) {
      try {
        await work();
        close();
      } catch {
        setMessage('Not available on this screen.');
      }
    },
    close,
  };

  return (
    <Sheet
      label="Corner menu"
      layer="cornerMenu"
      anchor="center"
      maxWidth={420}
      onClose={close}
      panelStyle={s.panel}
      contentStyle={s.content}
      foot={
        !!message && (
          <P role="alert" bold style={[s.message, isGoodNews(message) && s.good]}>
            {message}
          </P>
        )
      }
    >
      {page === 'pin' && <PinPage menu={menu} />}
      {page === 'menu' && <MainPage menu={menu} />}
      {(page === 'newPin' || page === 'newPinAgain') && <NewPinPages menu={menu} again={page !== 'newPin'} />}
      {page === 'apps' && <OtherApps menu={menu} />}
      {page === 'release' && <ReleasePage menu={menu} />}
      {page === 'releaseSure' && <ReleaseSurePage menu={menu} />}
    </Sheet>
  );
}

const s = themed(() => ({
  panel: { maxHeight: '94%', backgroundColor: c.card },
  content: { padding: 14, gap: 6 },
  message: {
    paddingHorizontal: 14,
    paddingTop: 8,
    paddingBottom: 14,
    textAlign: 'center',
    color: legible(c.danger),
  },
  good: { color: legible(c.basil) },
}));
