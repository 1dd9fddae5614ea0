import { spawnSync } from 'node:child_process';
import { run } from './run.mjs';

const output = (command) => spawnSync(command, { shell: true, encoding: 'utf8' }).stdout.trim();

/** The headless shell first: it has no window to draw, and runs the journeys in about half the time. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];

const findChromium = () =>
  process.env.CHROMIUM || output(BROWSERS.map((name) => `command -v ${name}`).join(' || '));

/** The journeys measure layouts, so on Linux they need emoji and the text font that a frame has. */
const FONTS = { 'fonts-noto-color-emoji': /emoji/i, 'fonts-roboto-unhinted': /roboto/i };

function missingFonts() {
  if (process.platform !== 'linux') return [];
  const families = output('fc-list : family');
  return Object.keys(FONTS).filter((name) => !FONTS[name].test(families));
}

/** Installs Chromium and the fonts where they are missing, or says how. Returns Chromium's path. */
export function installBrowser() {
  const missing = [...(findChromium() ? [] : [BROWSERS[0]]), ...missingFonts()];
  if (missing.length > 0) {
    const install = `apt-get install -y fontconfig ${missing.join(' ')}`;
    if (process.getuid?.() !== 0 || !output('command -v apt-get')) {
      console.error(
        `The browser tests need ${missing.join(' and ')}. On Debian:\n\n  sudo apt-get update && sudo ${install}\n`,
      );
      console.error('Elsewhere, install Chromium or Chrome and set CHROMIUM to its full path.');
      process.exit(1);
    }
    run(`apt-get update && ${install}`, { DEBIAN_FRONTEND: 'noninteractive' });
  }
  return findChromium();
}
