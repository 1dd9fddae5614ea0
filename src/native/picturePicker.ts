import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  type ImagePickerResult,
} from 'expo-image-picker';
import type { PickedFile, PicturePicker } from './picturePicker.types';

function filesOf({ assets }: ImagePickerResult): PickedFile[] {
  return (assets ?? []).map(({ fileName, fileSize, uri }) => ({
    name: fileName || 'photo',
    size: fileSize,
    blob: async () => (await fetch(uri)).blob(),
  }));
}

export const picturePicker: PicturePicker = {
  async fromLibrary({ quality, videos = false, most = 1 }) {
    const picked = await launchImageLibraryAsync({
      mediaTypes: videos ? ['images', 'videos'] : ['images'],
      allowsMultipleSelection: most > 1,
      selectionLimit: most,
      quality,
      exif: false,
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    return filesOf(picked);
  },

  async fromCamera(quality) {
    if (!(await requestCameraPermissionsAsync()).granted) return 'refused';
    return filesOf(await launchCameraAsync({ mediaTypes: ['images'], quality, exif: false }));
  },
};
