import type { OpenInstaller } from '@/native/installer.types';

import { android } from './android';

export const openInstaller: OpenInstaller = android
  ? async (file) => void android?.installerOpened.push(file)
  : null;
