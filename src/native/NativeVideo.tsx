import { useState } from 'react';
import { WebView } from 'react-native-webview';
import type { NativeVideoProps } from './NativeVideo.types';

/** A video element sends no headers of ours, so the page fetches the file and plays it from memory. */
function playerPage({ uri, headers, autoPlay = false, muted = false, fit }: NativeVideoProps): string {
  const settings = JSON.stringify({ uri, headers, autoPlay, muted, fit }).replaceAll('<', '\\u003c');
  return `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<body style="margin: 0">
<video playsinline hidden style="position: fixed; width: 100%; height: 100%"></video>
<script>
  const { uri, headers, autoPlay, muted, fit } = ${settings};
  const video = document.querySelector('video');
  Object.assign(video, { autoplay: autoPlay, muted, controls: !muted });
  video.style.objectFit = fit;
  video.onended = () => ReactNativeWebView.postMessage('end');
  fetch(uri, { headers }).then(async (answer) => {
    if (answer.ok) Object.assign(video, { src: URL.createObjectURL(await answer.blob()), hidden: false });
  });
</script>`;
}

function Player(props: NativeVideoProps) {
  // Made once: a renewed token must not start a playing video again.
  const [source] = useState(() => ({ html: playerPage(props), baseUrl: props.uri }));
  return (
    <WebView
      source={source}
      onMessage={() => props.onEnd?.()}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      style={{ backgroundColor: 'transparent' }}
    />
  );
}

export function NativeVideo(props: NativeVideoProps) {
  return <Player key={`${props.uri} ${props.fit} ${props.muted}`} {...props} />;
}
