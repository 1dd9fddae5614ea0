import { Platform } from 'react-native';
import type { OpenInstaller } from './installer.types';
import { viewFile } from './viewFile';

const PACKAGE = 'application/vnd.android.package-archive';

export const openInstaller: OpenInstaller =
  Platform.OS === 'android' ? (file) => viewFile(file, PACKAGE) : null;
