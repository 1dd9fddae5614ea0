import type { PhotoAlbum, SlideshowSettings } from '@/features/media/photos/records';
import { drop } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, needNumber, needOneOf, needText } from '../../core/refuse';
import { post, type Call } from '../../core/route';
import { photosOf } from './photoStore';

const LONGEST_NAME = 40;

function editable(call: Call) {
  needGrownup(call);
  return photosOf(call.household);
}

const needName = (call: Call) =>
  needText(call.body<PhotoAlbum>().name, 'Give the album a name.').slice(0, LONGEST_NAME);

export const albumRoutes = [
  post('/v1/photos/albums', (call) => {
    const album = { id: newId('album'), name: needName(call) };
    editable(call).albums.push(album);
    return { album };
  }),

  post('/v1/photos/albums/:id/rename', (call) => {
    find(editable(call).albums, call.params.id, 'album').name = needName(call);
  }),

  // Its photos stay, in no album.
  post('/v1/photos/albums/:id/delete', (call) => {
    const { albums, photos } = editable(call);
    const album = find(albums, call.params.id, 'album');
    drop(albums, album);
    for (const photo of photos) if (photo.albumId === album.id) photo.albumId = null;
  }),

  post('/v1/photos/settings', (call) => {
    const { settings, albums } = editable(call);
    const sent = call.body<SlideshowSettings>();
    Object.assign(settings, {
      secs: needNumber(sent.secs, 1, 600, 'Pick how long each photo shows.'),
      shuffle: !!sent.shuffle,
      fit: needOneOf(sent.fit, ['contain', 'cover'], 'Pick how the photos fit.'),
      albumId: albums.find(({ id }) => id === sent.albumId)?.id ?? null,
      favsOnly: !!sent.favsOnly,
      saverMins: needNumber(sent.saverMins, 0, 120, 'Pick when the screensaver starts.'),
      saverFamilies: sent.saverFamilies ?? [],
    } satisfies SlideshowSettings);
  }),
];
