import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ImageProps } from 'expo-image';

let library: typeof import('expo-image') | undefined;

/** expo-image's `Image`, fetched with the first picture: most starts show none. */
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

  return loaded ? <loaded.Image {...props} /> : <View style={props.style} />;
}
