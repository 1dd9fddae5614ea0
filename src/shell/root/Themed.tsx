import { useEffect, useMemo, type ReactNode } from 'react';
import { StatusBar } from 'expo-status-bar';
import { setFamilyLang, useLangNow } from '@/foundation/language/t';
import { touched } from '@/foundation/session/idle';
import { useSession } from '@/foundation/session/session';
import { AskSheet } from '@/foundation/ui/overlay/ask';
import { OverlayHost } from '@/foundation/ui/overlay/Overlay';
import { UndoBar } from '@/foundation/ui/overlay/UndoBar';
import { applyTheme, c, ThemeContext } from '@/foundation/ui/theme';
import { pageTheme } from '@/native/pageTheme';
import { TouchArea } from '@/native/TouchArea';
import { SupportBanner } from '../chips/SupportBanner';
import { Guarded } from '../Guarded';
import { useDark } from './useDark';

/** Puts the household's theme and language in force for everything inside, and tells the idle clock of touches. */
export function Themed({ children }: { children: ReactNode }) {
  const { me, loading } = useSession();
  // Until the record has come, the page stays as it was, or a reload in the dark would flash.
  const dark = useDark(me) || (loading && !me && pageTheme.wasDark());
  const bigText = !!me?.display?.bigText;
  const familyLang = me?.prefs?.lang;
  const lang = useLangNow();

  useEffect(() => setFamilyLang(familyLang), [familyLang]);
  useEffect(() => pageTheme.paint(dark, c.cream), [dark]);
  // Applied while drawing, so that nothing below is ever drawn in the old colours.
  const themeKey = useMemo(() => {
    applyTheme(dark, bigText);
    return `${dark ? 'dark' : 'light'}-${bigText ? 'big' : 'plain'}`;
  }, [dark, bigText]);

  return (
    <ThemeContext value={`${themeKey}-${lang}`}>
      <TouchArea onTouched={touched} style={{ flex: 1, backgroundColor: c.cream }}>
        <StatusBar style={dark ? 'light' : 'dark'} />
        <OverlayHost>
          {children}
          <UndoBar />
          <AskSheet />
        </OverlayHost>
        <Guarded>
          <SupportBanner />
        </Guarded>
      </TouchArea>
    </ThemeContext>
  );
}
