import { useMe } from '@/foundation/session/useMe';
import { useFileHeaders } from '@/foundation/ui/hooks/useFileHeaders';
import { NativeVideo } from '@/native/NativeVideo';
import type { NativeVideoProps } from '@/native/NativeVideo.types';
import { src } from './calls';
import type { PhotoFit, PhotoRef } from './records';

interface Props extends Pick<NativeVideoProps, 'autoPlay' | 'muted' | 'onEnd'> {
  p: PhotoRef;
  fit?: PhotoFit;
}

/** Fills its box. */
export function VideoPlayer({ p, fit = 'contain', ...player }: Props) {
  const { headers, retry } = useFileHeaders();
  // On a kitchen screen alarms must ring, also over a video that nobody has closed.
  const { shared } = useMe();
  return (
    <NativeVideo uri={src(p)} headers={headers} onFail={retry} fit={fit} fullScreen={!shared} {...player} />
  );
}
