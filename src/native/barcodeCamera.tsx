import { Camera, CameraView, type PermissionResponse } from 'expo-camera';
import { SHOP_CODE_TYPES, type BarcodeCamera, type CameraPermission } from './barcodeCamera.types';
import type { PreviewProps } from './qrCamera.types';

const SETTINGS = { barcodeTypes: [...SHOP_CODE_TYPES] };

function Preview({ onRead, style }: PreviewProps) {
  return (
    <CameraView
      facing="back"
      barcodeScannerSettings={SETTINGS}
      onBarcodeScanned={({ data }) => onRead(data)}
      style={style}
    />
  );
}

function stateOf({ granted, canAskAgain }: PermissionResponse): CameraPermission {
  if (granted) return 'granted';
  return canAskAgain ? 'askable' : 'refused';
}

export const barcodeCamera: BarcodeCamera = {
  permission: async () => stateOf(await Camera.getCameraPermissionsAsync()),
  ask: async () => stateOf(await Camera.requestCameraPermissionsAsync()),
  Preview,
};
