import { File, Paths } from 'expo-file-system';
import type { TextFiles } from './textFiles.types';

export const textFiles: TextFiles = {
  async read(name) {
    const file = new File(Paths.document, name);
    return file.exists ? file.text() : null;
  },
  write: async (name, text) => new File(Paths.document, name).write(text),
};
