import type { TextFiles } from '@/native/textFiles.types';

export function memoryTextFiles(): TextFiles {
  const files = new Map<string, string>();
  return {
    read: async (name) => files.get(name) ?? null,
    write: async (name, text) => void files.set(name, text),
  };
}

export const textFiles = memoryTextFiles();
