import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { clamp } from '@/foundation/clamp';
import { SIDEWAYS_DRAG } from '@/foundation/ui/DragSurface';
import { useReachOf } from '@/foundation/ui/overlay/foot';
import { Tap } from '@/foundation/ui/Tap';
import { c, scaledSize, themed } from '@/foundation/ui/theme';
import { WIDTH } from '@/foundation/ui/widths';
import { BookPicture } from '../BookPicture';
import type { Book } from '../records';
import type { Step } from './useReading';
import { useSwipe } from './useSwipe';

const SMALLEST_TEXT = 22;
const LARGEST_TEXT = 36;
const PHONE_PICTURE = 260;
const SMALLEST_PICTURE = 140;

interface Props {
  book: Book;
  page: number;
  onTurn: (step: Step) => void;
}

/** The picture and the words of one page, with the buttons and the swipe that turn it. */
export function OpenPage({ book, page, onTurn }: Props) {
  const { width, height } = useWindowDimensions();
  const swipe = useSwipe(onTurn);
  const chips = useReachOf('turnChip', 'offlineChip');
  const wide = width > height && width >= WIDTH.tablet;
  const fontSize = scaledSize(wide ? clamp(width / 40, SMALLEST_TEXT, LARGEST_TEXT) : SMALLEST_TEXT);
  const { text, img, scene } = book.pages[page] ?? {};
  const besideWords = wide
    ? s.widePicture
    : [s.yielding, { height: width < WIDTH.tablet ? PHONE_PICTURE : 0.4 * height }];
  const onLast = page >= book.pages.length - 1;

  const back = <Nav side="left" label="‹" wide={wide} disabled={page === 0} onPress={() => onTurn(-1)} />;
  const forward = <Nav side="right" label={onLast ? '✓' : '›'} wide={wide} onPress={() => onTurn(1)} />;

  return (
    <View style={s.fill}>
      <View {...swipe} style={[s.fill, SIDEWAYS_DRAG, wide ? s.sideBySide : s.stacked]}>
        {!!(img || scene) && (
          <BookPicture
            bookKey={book.key}
            img={img}
            scene={scene}
            sceneSize={wide ? 140 : 96}
            style={text ? besideWords : s.fill}
          />
        )}
        {!!text && (
          <ScrollView
            key={page}
            tabIndex={0}
            style={[wide && s.fill, SIDEWAYS_DRAG]}
            contentContainerStyle={s.textBox}
          >
            <Text style={[s.text, { fontSize, lineHeight: Math.round(fontSize * 1.45) }]}>{text}</Text>
          </ScrollView>
        )}
      </View>
      <View style={[s.controls, { paddingBottom: 12 + chips }]}>
        {!wide && back}
        <Text style={s.counter}>
          {page + 1} / {book.pages.length}
        </Text>
        {!wide && forward}
      </View>
      {wide && back}
      {wide && forward}
    </View>
  );
}

interface NavProps {
  side: 'left' | 'right';
  label: string;
  wide: boolean;
  disabled?: boolean;
  onPress: () => void;
}

function Nav({ side, label, wide, disabled, onPress }: NavProps) {
  const forward = label === '✓' ? 'The end' : 'Next page';
  return (
    <Tap
      label={side === 'left' ? 'Back a page' : forward}
      disabled={disabled}
      onPress={onPress}
      style={[s.nav, wide && [s.floating, { [side]: 10 }], disabled && s.faded]}
    >
      <Text style={s.navSign}>{label}</Text>
    </Tap>
  );
}

const s = themed(() => ({
  fill: { flex: 1 },
  stacked: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  sideBySide: { flexDirection: 'row', gap: 28, paddingHorizontal: 90, paddingTop: 16 },
  widePicture: { flex: 1.1 },
  // On a small phone the picture gives way to its words, which would otherwise be cut off.
  yielding: { minHeight: SMALLEST_PICTURE, flexShrink: 1000 },
  textBox: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 8 },
  text: { maxWidth: 900, textAlign: 'center', color: c.ink },
  controls: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingTop: 12 },
  counter: { flex: 1, fontSize: 16, fontWeight: '700', textAlign: 'center', color: c.muted },
  nav: {
    width: 90,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  floating: { position: 'absolute', top: '40%', width: 70, height: 120 },
  faded: { opacity: 0.25 },
  navSign: { fontSize: 36, lineHeight: 42, fontWeight: '800', color: c.ink },
}));
