import type { OldFrameFile } from '@/native/orvoDevice.types';
import { MB } from '../photos/library';
import type { ImportPlan, PlannedFile, SizeLimits } from './records';
import { takenDay } from './takenDay';

const UNDATED = '9999';

export const isVideo = (rel: string) => /\.(mp4|mov)$/i.test(rel);
export const isPhotoOrVideo = (rel: string) => /\.(jpe?g|png|webp)$/i.test(rel) || isVideo(rel);

const inTextOrder = (a: string, b: string) => Number(a > b) - Number(a < b);

function oldestFirst(a: PlannedFile, b: PlannedFile): number {
  const byDay = inTextOrder(a.takenAt ?? UNDATED, b.takenAt ?? UNDATED);
  return byDay || a.mtime - b.mtime || inTextOrder(a.rel, b.rel);
}

/** Which files to send, oldest first. `have` holds the server's digests, and `tried` the paths that it refused. */
export function plan(
  files: OldFrameFile[],
  have: ReadonlySet<string>,
  tried: ReadonlySet<string>,
  limits: SizeLimits,
  now: number,
): ImportPlan {
  const result: ImportPlan = { todo: [], already: 0, tooBig: { photos: 0, videos: 0 } };
  const candidates: PlannedFile[] = [];

  for (const file of files) {
    const video = isVideo(file.rel);
    const largest = (video ? limits.videoMB : limits.photoMB) * MB;
    if ((file.md5 && have.has(file.md5)) || tried.has(file.rel)) result.already++;
    else if (file.size > largest) result.tooBig[video ? 'videos' : 'photos']++;
    else candidates.push({ ...file, video, takenAt: takenDay(file.rel, file.mtime, now) });
  }

  // Of several files with the same content, the oldest is sent.
  const planned = new Set<string>();
  for (const file of candidates.sort(oldestFirst)) {
    if (file.md5 && planned.has(file.md5)) result.already++;
    else result.todo.push(file);
    planned.add(file.md5);
  }
  return result;
}
