import { chooseFiles } from './fileChooser.web';
import type { PickedFile, PicturePicker } from './picturePicker.types';

const asPicked = (file: File): PickedFile => ({
  name: file.name || 'photo',
  size: file.size,
  content: file,
});

export const picturePicker: PicturePicker = {
  async fromLibrary({ videos = false, most = 1 }) {
    const files = await chooseFiles({ accept: videos ? 'image/*,video/*' : 'image/*', multiple: most > 1 });
    return files.map(asPicked);
  },
  fromCamera: async () => (await chooseFiles({ accept: 'image/*', camera: true })).map(asPicked),
};
