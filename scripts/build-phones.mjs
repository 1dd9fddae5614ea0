// Bundles the app for Android and iOS, and fails when a library has brought a font along.
import fs from 'node:fs';
import path from 'node:path';
import { root, run } from './run.mjs';

const FOLDER = '.build/phones';
const OUR_FONTS = ['BricolageGrotesque_800ExtraBold'];

run(`expo export --platform android --platform ios --dump-assetmap --output-dir ${FOLDER}`);

const assets = Object.values(JSON.parse(fs.readFileSync(path.join(root, FOLDER, 'assetmap.json'), 'utf8')));
const fonts = assets.filter(({ type }) => type === 'ttf' || type === 'otf').map(({ name }) => name);
const unused = fonts.filter((name) => !OUR_FONTS.includes(name));
if (unused.length > 0)
  throw new Error(`The bundles carry ${unused.join(', ')}. Leave its user out in scripts/bundler/unused.js.`);
