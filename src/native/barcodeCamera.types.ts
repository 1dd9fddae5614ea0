import type { ComponentType } from 'react';
import type { PreviewProps } from './qrCamera.types';

/** The families of the barcodes on groceries. */
export const SHOP_CODE_TYPES = ['ean13', 'ean8', 'upc_a', 'upc_e', 'itf14'] as const;

/** Once it is "refused", only the device's settings can change it. */
export type CameraPermission = 'granted' | 'askable' | 'refused';

/** The back camera, reading the barcodes of `SHOP_CODE_TYPES`. */
export interface BarcodeCamera {
  permission(): Promise<CameraPermission>;
  /** Asks the user, unless the permission is there already. */
  ask(): Promise<CameraPermission>;
  Preview: ComponentType<PreviewProps>;
}
