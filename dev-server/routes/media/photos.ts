import type { Photo, PhotoLibrary, SlideshowSettings } from '@/features/media/photos/records';
import { DAY, iso } from '../../core/clock';
import type { Household } from '../../core/household';
import { find, refuse } from '../../core/refuse';
import { get, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { MOM } from '../../demo';
import { drawScene, SAMPLE_SIZE, SCENES, type StoredFile } from './samplePhotos';

/** One file serves for every size. */
interface StoredPhoto extends Omit<Photo, 'canChange'> {
  file: StoredFile;
}

const QUOTA = 5e9;
const KEEP_DAYS = 30;
const LIMITS = { photoMB: 25, videoMB: 100, videoSecs: 60 };
const FILES = { photo: ['thumb', 'view', 'full'], video: ['video'] };

function samplePhotos(household: Household): StoredPhoto[] {
  return SCENES.map((scene, age) => ({
    id: scene.id,
    kind: 'photo',
    caption: scene.caption,
    ...SAMPLE_SIZE,
    albumId: null,
    by: MOM.name,
    byId: MOM.id,
    secs: null,
    fav: age === 0,
    at: iso(household.now() - (1 + 9 * age) * DAY),
    deletedAt: null,
    file: drawScene(scene),
  }));
}

export const photosOf = perHousehold((household) => {
  const settings: SlideshowSettings = {
    secs: 8,
    shuffle: false,
    fit: 'contain',
    albumId: null,
    favsOnly: false,
    saverMins: 0,
  };
  return { photos: household.isDemo ? samplePhotos(household) : [], settings };
});

const bytesOf = (photos: StoredPhoto[]) => photos.reduce((sum, { file }) => sum + file.bytes.length, 0);

function library({ household, person }: Call): PhotoLibrary {
  const { photos, settings } = photosOf(household);
  const binned = photos.filter((photo) => photo.deletedAt);
  const canChange = (photo: StoredPhoto) => person?.role === 'grownup' || photo.byId === person?.id;
  return {
    photos: photos
      .filter((photo) => !photo.deletedAt)
      .map((photo) => ({ ...photo, file: undefined, canChange: canChange(photo) })),
    albums: [],
    usage: { bytes: bytesOf(photos), quota: QUOTA, binBytes: bytesOf(binned) },
    limits: LIMITS,
    bin: binned.map(({ id, kind, caption, by }) => ({ id, kind, caption, by })),
    keepDays: KEEP_DAYS,
    settings,
  };
}

const fileRoute = (copy: string) =>
  get(`/v1/photos/:id/${copy}`, ({ household, params }: Call<'id'>) => {
    const { kind, file } = find(photosOf(household).photos, params.id, 'photo');
    if (!FILES[kind].includes(copy)) refuse(404, 'There is no such file.');
    return new Response(file.bytes, { headers: { 'content-type': file.type } });
  });

export const photoRoutes = [get('/v1/photos', library), ...Object.values(FILES).flat().map(fileRoute)];
