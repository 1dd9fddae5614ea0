import type { QrCamera } from './qrCamera.types';

/** Only frame setup scans QR codes, and that needs the Android app. */
export const qrCamera: QrCamera = { allowed: () => Promise.resolve(false), Preview: () => null };
