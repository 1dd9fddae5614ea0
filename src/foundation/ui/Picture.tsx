import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ImageProps } from 'expo-image';

let library: typeof import('expo-image') | undefined;

/** expo-image's `Image`, fetched with the first picture: most starts show none. Without a source it keeps the place. */
export function Picture(props: ImageProps) {
  const [loaded, setLoaded] = useState(library);

  useEffect(() => {
    if (loaded) return;
    import('expo-image').then(
      (fetched) => setLoaded((library = fetched)),
      () => {
        // If the import fails, this picture stays blank and the next one tries again.
      },
    );
  }, [loaded]);

  // A browser would take a click that slips a little for a wish to drag the picture away.
  if (loaded && props.source) return <loaded.Image draggable={false} {...props} />;
  // A browser drops a click whose target is gone by the end of the press, so this leaves the press to what lies beneath.
  return <View style={[props.style, { pointerEvents: 'none' }]} />;
}
