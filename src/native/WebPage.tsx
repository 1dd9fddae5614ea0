import { lazy, Suspense, useImperativeHandle, useRef } from 'react';
import type { WebView as NativeView } from 'react-native-webview';
import type { WebPageProps } from './WebPage.types';

// Importing the package throws where the installed app lacks the view.
const WebView = lazy(() => import('react-native-webview'));

export function WebPage({ url, onCanGoBack, ref }: WebPageProps) {
  const view = useRef<NativeView>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  return (
    <Suspense>
      <WebView
        ref={view}
        source={{ uri: url }}
        allowsFullscreenVideo
        mediaPlaybackRequiresUserAction={false}
        setSupportMultipleWindows={false}
        onNavigationStateChange={({ canGoBack }) => onCanGoBack(canGoBack)}
      />
    </Suspense>
  );
}
