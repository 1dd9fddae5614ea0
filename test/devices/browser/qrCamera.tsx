import { useEffect } from 'react';
import { View } from 'react-native';
import type { PreviewProps, QrCamera } from '@/native/qrCamera.types';

declare global {
  /** Set by a journey to make the user say no. */
  var cameraRefused: boolean | undefined;
  /** There while a preview is open: holds a QR code with this text before the lens. */
  var showToCamera: ((text: string) => void) | undefined;
}

function Preview({ onRead, style }: PreviewProps) {
  useEffect(() => {
    // A real camera reads the same code in several frames running.
    globalThis.showToCamera = (text) => [text, text].forEach((same) => onRead(same));
    return () => (globalThis.showToCamera = undefined);
  }, [onRead]);
  return <View style={style} />;
}

export const qrCamera: QrCamera = { allowed: async () => !globalThis.cameraRefused, Preview };
