import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PreviewProps {
  /** Called again and again while a code is in view. */
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** The back camera, reading QR codes. */
export interface QrCamera {
  /** Asks the user unless the permission is there already, and tells whether it is there now. */
  allowed(): Promise<boolean>;
  Preview: ComponentType<PreviewProps>;
}
