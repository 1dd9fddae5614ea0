import { createHash } from 'node:crypto';
import type { CheckAnswer, ImportAnswer } from '@/features/media/oldFrame/records';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { LIMITS, photosOf, storeUpload } from './photoStore';

const ALBUM = { id: 'old-frame', name: 'From the old frame' };
const MOST_DIGESTS = 400;

export const importOf = perHousehold(() => ({ started: false, open: false }));

export const digestOf = (bytes: Uint8Array) => createHash('md5').update(bytes).digest('hex');

const digestsOf = (household: Household) =>
  new Set(photosOf(household).photos.map(({ file }) => digestOf(file.bytes)));

function answer({ household }: Call): ImportAnswer {
  const { started, open } = importOf(household);
  return { import: started ? { album: ALBUM.name, open } : null };
}

function needFrame({ shared, household }: Call) {
  return shared ? importOf(household) : refuse(403, 'Only a kitchen screen brings in its old photos.');
}

function needOpenImport(call: Call): void {
  if (!needFrame(call).open) refuse(409, 'A grown-up has to start the import first.');
}

/** The album is made with the first photo, and again if it was deleted meanwhile. */
function importAlbum(household: Household): string {
  const { albums } = photosOf(household);
  if (!albums.some(({ id }) => id === ALBUM.id)) albums.push({ ...ALBUM });
  return ALBUM.id;
}

export const oldFrameRoutes = [
  get('/v1/photos/import', answer),

  post('/v1/photos/import/start', (call) => {
    needGrownup(call);
    Object.assign(needFrame(call), { started: true, open: true });
    return answer(call);
  }),

  post('/v1/photos/import/check', (call): CheckAnswer => {
    needOpenImport(call);
    const { md5s = [] } = call.body<{ md5s: string[] }>();
    if (md5s.length > MOST_DIGESTS) refuse(400, `At most ${MOST_DIGESTS} digests at once.`);
    const known = digestsOf(call.household);
    return { have: md5s.filter((digest) => known.has(digest)), limits: LIMITS };
  }),

  post('/v1/photos/import/upload', (call) => {
    needOpenImport(call);
    const { household, bytes, query } = call;
    const dup = digestsOf(household).has(digestOf(bytes));
    if (!dup)
      storeUpload(household, bytes, { albumId: importAlbum(household), takenAt: query.takenAt ?? null });
    return { dup };
  }),

  post('/v1/photos/import/close', (call) => {
    needFrame(call).open = false;
  }),
];
