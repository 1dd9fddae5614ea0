import type { TextFiles } from './textFiles.types';

export const textFiles: TextFiles = {
  read: async (name) => localStorage.getItem(name),
  write: async (name, text) => localStorage.setItem(name, text),
};
