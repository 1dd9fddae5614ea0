import { useGuardedFile } from './guardedFile';
import type { NativeVideoProps } from './NativeVideo.types';

export function NativeVideo({
  uri,
  headers,
  autoPlay,
  muted,
  fit,
  fullScreen,
  onEnd,
  onFail,
}: NativeVideoProps) {
  const file = useGuardedFile(uri, headers, onFail);
  if (!file) return null;
  return (
    <video
      src={file.uri}
      autoPlay={autoPlay}
      muted={muted}
      controls={!muted}
      controlsList={fullScreen ? undefined : 'nofullscreen'}
      playsInline
      onEnded={() => onEnd?.()}
      style={{ width: '100%', height: '100%', objectFit: fit }}
    />
  );
}
