import { Camera, CameraView } from 'expo-camera';
import type { PreviewProps, QrCamera } from './qrCamera.types';

function Preview({ onRead, style }: PreviewProps) {
  return (
    <CameraView
      facing="back"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => onRead(data)}
      style={style}
    />
  );
}

export const qrCamera: QrCamera = {
  allowed: async () =>
    (await Camera.getCameraPermissionsAsync()).granted ||
    (await Camera.requestCameraPermissionsAsync()).granted,
  Preview,
};
