import { MB } from '@/features/media/photos/library';
import type { Photo, PhotoLimits, SlideshowSettings } from '@/features/media/photos/records';
import { sumOf } from '@/foundation/sum';
import { DAY, iso } from '../../core/clock';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { refuse } from '../../core/refuse';
import { perHousehold } from '../../core/state';
import { SAMPLE_ALBUMS, SAMPLE_PHOTOS } from './samplePhotos';
import { readUpload, type Upload } from './uploads';

type Details = Omit<Photo, 'canChange' | 'kind' | 'width' | 'height' | 'secs'>;

export interface StoredPhoto extends Details {
  file: Upload;
}

const QUOTA = 5e9;
export const LIMITS: PhotoLimits = { photoMB: 25, videoMB: 100, videoSecs: 60 };

export function newPhoto(file: Upload, at: number, details: Partial<Details> = {}): StoredPhoto {
  const plain = {
    albumId: null,
    caption: null,
    by: null,
    byId: null,
    fav: false,
    takenAt: null,
    deletedAt: null,
  };
  return { id: newId('photo'), at: iso(at), ...plain, ...details, file };
}

function samplePhotos(household: Household): StoredPhoto[] {
  return (SAMPLE_PHOTOS[household.id] ?? []).map(({ file, by, ...details }, age) =>
    newPhoto(file(), household.now() - (1 + 9 * age) * DAY, { ...details, by: by?.name, byId: by?.id }),
  );
}

/** The photos are newest first, and include those in the bin. */
export const photosOf = perHousehold((household) => {
  const settings: SlideshowSettings = {
    secs: 8,
    shuffle: false,
    fit: 'contain',
    albumId: null,
    favsOnly: false,
    saverMins: 0,
  };
  const albums = structuredClone(SAMPLE_ALBUMS[household.id] ?? []);
  return { photos: samplePhotos(household), albums, settings, quota: QUOTA };
});

export const livePhotos = (household: Household) =>
  photosOf(household).photos.filter(({ deletedAt }) => !deletedAt);

export const bytesOf = (photos: StoredPhoto[]) => sumOf(photos, ({ file }) => file.bytes.length);

export const fileAnswer = ({ file }: StoredPhoto) =>
  new Response(file.bytes, { headers: { 'content-type': file.type } });

/** Keeps an upload, if it is a photo or a video within the limits and there is room for it. */
export function storeUpload(household: Household, bytes: Uint8Array<ArrayBuffer>, details: Partial<Details>) {
  const { photos, quota } = photosOf(household);
  const file = readUpload(bytes);
  const mostMB = file.kind === 'video' ? LIMITS.videoMB : LIMITS.photoMB;
  if (bytes.length > mostMB * MB) refuse(413, `That ${file.kind} is too big (most ${mostMB} MB).`);
  if ((file.secs ?? 0) > LIMITS.videoSecs)
    refuse(413, `That video is too long (most ${LIMITS.videoSecs} seconds).`);
  if (bytesOf(photos) + bytes.length > quota) refuse(413, 'Your family’s photo space is full.');
  photos.unshift(newPhoto(file, household.now(), details));
}
