import { untilFinished } from '@/foundation/unfinished';
import { picturePicker } from '@/native/picturePicker';
import { uploadRecipePicture } from './calls';

export type PhotoSource = 'camera' | 'library';

const QUALITY = 0.85;
const MOST_BYTES = 20 * 1024 * 1024;

/** Takes or picks a picture and uploads it. Returns its address, or null when the person cancelled. */
export const recipePhoto = (source: PhotoSource) => untilFinished(() => takeAndSend(source));

async function takeAndSend(source: PhotoSource): Promise<string | null> {
  const picked = await (source === 'camera'
    ? picturePicker.fromCamera(QUALITY)
    : picturePicker.fromLibrary({ quality: QUALITY }));
  if (picked === 'refused')
    throw new Error('Hobri needs the camera for that. Allow it in the phone’s settings.');

  const [picture] = picked;
  if (!picture) return null;
  try {
    if ((picture.size ?? 0) > MOST_BYTES) throw new Error('That picture is too big (most 20 MB).');
    return (await uploadRecipePicture(picture.content)).url;
  } finally {
    picture.discard?.();
  }
}
