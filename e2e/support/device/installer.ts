import type { OpenInstaller } from '@/native/installer.types';

const android = globalThis.pretendAndroid;

export const openInstaller: OpenInstaller = android ? async (file) => void android.installerOpened.push(file) : null;
