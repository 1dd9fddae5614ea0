import { expect, test, vi } from 'vitest';
import { picturePicker } from '@/native/picturePicker';
import { signedInApp } from '../../../../test/app';
import { ownPic } from '../kit/pictures';
import { recipePhoto } from './recipePhoto';

const LIMIT = 20_971_520;

const picture = (size: number) => [{ name: 'photo', size, content: new Blob([new Uint8Array(size)]) }];

test('only a picture that was taken, and is not too big, is uploaded', async () => {
  const server = await signedInApp();
  const camera = vi.spyOn(picturePicker, 'fromCamera');

  camera
    .mockResolvedValueOnce('refused')
    .mockResolvedValueOnce([])
    .mockResolvedValueOnce(picture(LIMIT + 1));
  await expect(recipePhoto('camera')).rejects.toThrow('Hobri needs the camera');
  expect(await recipePhoto('camera')).toBeNull();
  await expect(recipePhoto('camera')).rejects.toThrow('too big');
  expect(server.requestsTo('/v1/dinner/recipe-pics')).toEqual([]);

  camera.mockResolvedValueOnce(picture(LIMIT));
  expect(ownPic((await recipePhoto('camera')) ?? '')).toBe(true);
});
