import { randomBytes } from 'node:crypto';
import { get, openGet, type OpenCall } from '../../core/route';
import { perWorld } from '../../core/state';

/** Several megabytes, and no whole number of blocks, so that a copy which loses or repeats a piece shows. */
const PACKAGE_SIZE = 3_500_001;

/** The newest Android package, as "/download/version.json" tells of it. */
export const releaseOf = perWorld(() => ({
  versionCode: 1,
  versionName: '1.0.0',
  url: '/download/orvo.apk',
}));

/** Noise that begins like a zip file. Only the pretend frame will install it. */
export const packageOf = perWorld(() =>
  Buffer.concat([Buffer.from('PK\x03\x04'), randomBytes(PACKAGE_SIZE - 4)]),
);

const servePackage = ({ world }: OpenCall) =>
  new Response(packageOf(world), { headers: { 'content-type': 'application/vnd.android.package-archive' } });

export const downloadRoutes = [
  get('/v1/app/latest', ({ world }) => ({ apk: releaseOf(world) })),
  openGet('/download/version.json', ({ world }) => releaseOf(world)),
  openGet('/download/orvo.apk', servePackage),
  openGet('/download/test/orvo.apk', servePackage),
];
