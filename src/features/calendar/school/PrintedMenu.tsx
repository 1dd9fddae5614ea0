import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Btn } from '@/foundation/ui/Btn';
import { FamilyPicture } from '@/foundation/ui/FamilyPicture';
import { useBack } from '@/foundation/ui/hooks/useBack';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { FadeIn } from '@/foundation/ui/overlay/FadeIn';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { loadMenuBoxes, menuPictureUrl } from './calls';
import { pictureFrame } from './pictureFrame';

export interface MenuShown {
  menu: string;
  day: string;
  /** Open on the day alone, where its place on the picture is known. */
  zoom: boolean;
  title?: string;
}

const TOP_ROW = 70;
/** The shape of a US Letter page, used until the picture has loaded. */
const FIRST_RATIO = 0.77;

/** The school's own printed month over the whole window, whole or framed on one day. */
export function PrintedMenu({ menu, day, zoom, title, onClose }: MenuShown & { onClose: () => unknown }) {
  const month = day.slice(0, 7);
  const url = menuPictureUrl(menu, month);
  const [zoomWanted, setZoomWanted] = useState(zoom);
  const [ratio, setRatio] = useState(FIRST_RATIO);
  const [failedUrl, setFailedUrl] = useState('');
  const { data, error } = useLoad(url, () => loadMenuBoxes(menu, month), { once: true });
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  useBack(onClose);

  const box = data?.boxes[day];
  const zoomed = zoomWanted && !!box;
  const flip = () => setZoomWanted(!zoomWanted);
  const area = { width, height: height - insets.top - TOP_ROW };

  return (
    <Overlay layer="sheet" modal name={title ?? 'Printed menu'}>
      <FadeIn style={[s.page, { paddingTop: insets.top }]}>
        <View style={s.topRow}>
          <Btn label="✕ Close" kind="primary" onPress={onClose} style={s.button} />
          {box && (
            <Btn label={zoomed ? '🗓 Whole month' : '🔍 Just this day'} onPress={flip} style={s.button} />
          )}
          {!!title && (
            <P bold numberOfLines={2} style={s.title}>
              {title}
            </P>
          )}
        </View>
        {error || failedUrl === url ? (
          <P role="alert" style={s.failed}>
            The menu couldn’t be shown right now. Try again later.
          </P>
        ) : (
          <Tap
            label={zoomed ? 'Show the whole month' : 'Show just this day'}
            disabled={!box}
            pressedOpacity={1}
            onPress={flip}
            style={[s.area, area]}
          >
            <FamilyPicture
              uri={url}
              contentFit="fill"
              allowDownscaling={false}
              accessible
              accessibilityLabel={`The ${menu} menu for ${month}`}
              onLoad={({ source: size }) => setRatio(size.width / size.height || FIRST_RATIO)}
              onFail={() => setFailedUrl(url)}
              style={[s.picture, pictureFrame(area, ratio, zoomed ? box : undefined)]}
            />
          </Tap>
        )}
      </FadeIn>
    </Overlay>
  );
}

const s = themed(() => ({
  page: { flex: 1, backgroundColor: c.cream },
  topRow: { height: TOP_ROW, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10 },
  button: { paddingHorizontal: 12 },
  title: { flex: 1 },
  failed: { padding: 24, textAlign: 'center' },
  area: { overflow: 'hidden' },
  picture: { position: 'absolute' },
}));
