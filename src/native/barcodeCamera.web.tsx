import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { BarcodeCamera, CameraPermission } from './barcodeCamera.types';
import type { PreviewProps } from './qrCamera.types';

const BACK_CAMERA = { video: { facingMode: 'environment', width: { ideal: 1280 } } };
const LOOK_EVERY_MS = 150;
const STATES = { granted: 'granted', prompt: 'askable', denied: 'refused' } as const;

const switchOff = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

/** Shows the camera in `video` and reads its frames, until `stopped` says so. */
async function watch(video: HTMLVideoElement, onRead: (text: string) => void, stopped: AbortSignal) {
  const stream = await navigator.mediaDevices.getUserMedia(BACK_CAMERA);
  if (stopped.aborted) return switchOff(stream);
  stopped.addEventListener('abort', () => switchOff(stream));
  video.srcObject = stream;

  const [{ createDetector }] = await Promise.all([import('./barcodeDetector.web'), video.play()]);
  const detector = createDetector();
  while (!stopped.aborted) {
    for (const { rawValue } of await detector.detect(video)) if (!stopped.aborted) onRead(rawValue);
    await new Promise((resolve) => setTimeout(resolve, LOOK_EVERY_MS));
  }
}

function Preview({ onRead, style }: PreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const report = useEffectEvent(onRead);

  useEffect(() => {
    if (!video.current) return;
    const watching = new AbortController();
    watch(video.current, (text) => report(text), watching.signal).catch(() => {
      // Without a camera or a reader the number can still be typed.
    });
    return () => watching.abort();
  }, []);

  return (
    <View style={style}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </View>
  );
}

async function permission(): Promise<CameraPermission> {
  try {
    return STATES[(await navigator.permissions.query({ name: 'camera' })).state];
  } catch {
    // Some browsers don't report the permission before it is asked for.
    return 'askable';
  }
}

async function ask(): Promise<CameraPermission> {
  try {
    switchOff(await navigator.mediaDevices.getUserMedia(BACK_CAMERA));
    return 'granted';
  } catch {
    // The user said no, or there is no camera.
    return (await permission()) === 'refused' ? 'refused' : 'askable';
  }
}

export const barcodeCamera: BarcodeCamera = { permission, ask, Preview };
