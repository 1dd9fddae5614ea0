import { useState } from 'react';
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import type { NativeVideoProps } from './NativeVideo.types';

function Player({ uri, headers, autoPlay, muted = false, fit, onEnd }: NativeVideoProps) {
  // Made once: a renewed token must not start a playing video again.
  const [source] = useState({ uri, headers });
  const player = useVideoPlayer(source, (made) => {
    made.muted = muted;
    if (autoPlay) made.play();
  });
  useEventListener(player, 'playToEnd', () => onEnd?.());
  return (
    <VideoView
      player={player}
      contentFit={fit}
      nativeControls={!muted}
      style={{ width: '100%', height: '100%' }}
    />
  );
}

export function NativeVideo(props: NativeVideoProps) {
  return <Player key={`${props.uri} ${props.muted}`} {...props} />;
}
