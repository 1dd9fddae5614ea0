import { useImperativeHandle, useMemo, useRef, useState, type ReactNode, type Ref } from 'react';
import { KeyboardAvoidingView, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/foundation/language/t';
import { HeaderEnd } from './HeaderEnd';
import { keyboard } from './keyboard/keyboard';
import { useScrollsByKey } from './keyboard/useKeyboard';
import { goBack, goHome } from './navigation';
import { useEndSpace } from './overlay/foot';
import { PageScrollContext } from './scroll';
import { Tap } from './Tap';
import { c, themed } from './theme';

const NARROW_BELOW = 480;
/** On a phone, a longer title only fits beside the screen's own button in smaller type. */
const SHORT_TITLE = 8;

/** Whether the header is in its phone form. */
export const useNarrow = (): boolean => useWindowDimensions().width < NARROW_BELOW;

interface Props {
  title?: string;
  /** Whether the Home and Back buttons show. */
  back?: boolean;
  right?: ReactNode;
  /** Stays in place between the header and the scrolling body. */
  top?: ReactNode;
  scroll?: boolean;
  scrollRef?: Ref<ScrollView | null>;
  wide?: boolean;
  children?: ReactNode;
}

/** The page frame of every screen. */
export function Screen({ title, back = true, right, top, scroll = true, scrollRef, wide, children }: Props) {
  const view = useRef<ScrollView>(null);
  const [locked, lock] = useState(false);
  const paddingBottom = useEndSpace() + useSafeAreaInsets().bottom;
  const page = useMemo(() => ({ view, lock }), []);
  useImperativeHandle<ScrollView | null, ScrollView | null>(scrollRef, () => (scroll ? view.current : null), [
    scroll,
  ]);
  useScrollsByKey(view);

  const body = [s.body, wide && s.wide];
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={s.page}>
      <Header title={title} back={back} right={right} />
      <PageScrollContext value={page}>
        {top}
        <KeyboardAvoidingView {...keyboard.form} behavior="padding" style={s.fill}>
          {scroll ? (
            <ScrollView
              ref={view}
              scrollEnabled={!locked}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={[body, { paddingBottom }]}
            >
              {children}
            </ScrollView>
          ) : (
            <View style={[body, s.fill]}>{children}</View>
          )}
        </KeyboardAvoidingView>
      </PageScrollContext>
    </SafeAreaView>
  );
}

function Header({ title, back, right }: Pick<Props, 'title' | 'back' | 'right'>) {
  const narrow = useNarrow();
  const crowded = narrow && !!right && !!title && title.length > SHORT_TITLE;
  return (
    <View style={[s.header, narrow && s.narrowHeader]}>
      {back && (
        <>
          <HeaderBtn label={narrow ? '⌂' : `⌂ ${t('Home')}`} spoken={t('Home')} onPress={goHome} />
          <HeaderBtn label={narrow ? '←' : t('← Back')} spoken={t('← Back')} onPress={goBack} />
        </>
      )}
      <Text
        role={title ? 'heading' : undefined}
        numberOfLines={narrow ? 2 : 1}
        style={[s.title, narrow && s.narrowTitle, crowded && s.crowdedTitle]}
      >
        {title}
      </Text>
      {right}
      <HeaderEnd />
    </View>
  );
}

interface HeaderBtnProps {
  label: string;
  spoken?: string;
  /** The page's main action. */
  primary?: boolean;
  onPress: () => unknown;
}

/** A button sized for the header bar. */
export function HeaderBtn({ label, spoken, primary, onPress }: HeaderBtnProps) {
  return (
    <Tap label={spoken} onPress={onPress} hitSlop={4} style={[s.button, primary && s.primary]}>
      <Text style={[s.buttonLabel, primary && s.primaryLabel]}>{label}</Text>
    </Tap>
  );
}

const s = themed(() => ({
  page: { flex: 1, backgroundColor: c.cream },
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  narrowHeader: { gap: 8 },
  title: { flex: 1, minWidth: 100, fontSize: 24, fontWeight: '800', color: c.ink },
  narrowTitle: { minWidth: 72, fontSize: 22, lineHeight: 26 },
  crowdedTitle: { fontSize: 17, lineHeight: 21 },
  button: {
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  primary: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderColor: c.tomato,
    backgroundColor: c.tomato,
  },
  primaryLabel: { color: '#fff' },
  buttonLabel: { fontSize: 15, fontWeight: '800', color: c.ink },
  body: { width: '100%', maxWidth: 960, alignSelf: 'center', padding: 16, gap: 14 },
  wide: { maxWidth: 1240 },
}));
