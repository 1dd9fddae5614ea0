import type { LocalFile } from './fileUpload.types';

export interface PickedFile {
  /** "photo" when the picker gives no name. */
  name: string;
  /** In bytes; the picker may not know it. */
  size?: number;
  /** Ready for `upload`. */
  content: Blob | LocalFile;
  /** Only where the picker made a copy: deletes it. Call it once the file has been sent, or won't be. */
  discard?(): void;
}

interface PickOptions {
  /** From 0 to 1. A browser hands its files over as they are. */
  quality: number;
  /** Offers videos as well as pictures. */
  videos?: boolean;
  /** How many may be picked at once. The default is one. A browser knows only one or many. */
  most?: number;
}

/** The system's photo library and camera. A cancelled pick gives no files. Call it straight from a press. */
export interface PicturePicker {
  fromLibrary(options: PickOptions): Promise<PickedFile[]>;
  /** Asks for the camera's permission first, and returns "refused" without it. */
  fromCamera(quality: number): Promise<PickedFile[] | 'refused'>;
}
