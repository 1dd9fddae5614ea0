import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { Picture } from '@/foundation/ui/Picture';
import type { CameraSource } from '../client/rest';
import { NoPicture } from './NoPicture';
import { useCameraPictures, type PictureCycle } from './useCameraPictures';

interface Props extends PictureCycle {
  style?: StyleProp<ViewStyle>;
  fit?: 'cover' | 'contain';
  /** What it says once a picture failed and none has shown yet. */
  failedText?: string;
  onOutcome?: (arrived: boolean) => void;
}

export const WAITING = '📷 …';

/** A camera's latest picture. A new one takes over only once it has fully arrived, so the view never blanks. */
export function CamImage({
  style,
  fit = 'cover',
  failedText = '📷 No picture right now',
  onOutcome,
  ...cycle
}: Props) {
  const { shown, coming, failed, arrived, lost } = useCameraPictures(cycle);

  const settle = useStable((picture: CameraSource, loaded: boolean) => {
    if (picture !== coming) return;
    if (loaded) arrived();
    else lost();
    onOutcome?.(loaded);
  });

  return (
    <View style={[s.ground, style]}>
      {!shown && <NoPicture text={failed ? failedText : WAITING} />}
      {[shown, coming].map(
        (picture) =>
          picture && (
            <Picture
              key={picture.uri}
              source={picture}
              accessibilityLabel=""
              contentFit={fit}
              // No picture is asked for twice, and none should stay on the device.
              cachePolicy="none"
              loading="eager"
              transition={0}
              onLoad={() => settle(picture, true)}
              onError={() => settle(picture, false)}
              style={[StyleSheet.absoluteFill, picture === coming && s.hidden]}
            />
          ),
      )}
    </View>
  );
}

const s = StyleSheet.create({
  // Touches go to whatever holds the view: a browser drops a tap whose picture is replaced under the finger.
  ground: { overflow: 'hidden', backgroundColor: '#000', pointerEvents: 'none' },
  hidden: { opacity: 0 },
});
