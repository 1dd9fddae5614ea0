import { output, run } from './run.mjs';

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

const canInstall = () => process.getuid?.() === 0 && output('command -v apt-get') !== '';

const installing = (packages) =>
  `apt-get update && apt-get install -y --no-install-recommends ${packages.join(' ')}`;

function install(command) {
  console.log(`Installing what the tests need:\n\n  ${command}\n`);
  run(command, { DEBIAN_FRONTEND: 'noninteractive' });
}

/** Installs Chromium and the fonts where they are missing, or says how. Returns Chromium's path. */
export function installBrowser() {
  const missing = [...(findChromium() ? [] : [BROWSERS[0]]), ...missingFonts()];
  if (missing.length > 0) {
    const command = installing(['fontconfig', ...missing]);
    if (!canInstall()) {
      console.error(`The browser tests need ${missing.join(' and ')}. As root on Debian:\n\n  ${command}\n`);
      console.error('Elsewhere, install Chromium or Chrome and set CHROMIUM to its full path.');
      process.exit(1);
    }
    install(command);
  }
  return findChromium();
}

/** Installs what only a few tests need, or says that those will be skipped. */
function installExtra(programs, packages, tests) {
  const isThere = () => programs.every((name) => output(`command -v ${name}`) !== '');
  const command = installing(packages);
  if (!isThere() && canInstall()) install(`${command} || true`);
  if (!isThere()) console.log(`${tests} will be skipped. As root on Debian:\n\n  ${command}\n`);
}

export const installAdb = () =>
  installExtra(['adb'], ['adb'], 'The pretend frame’s tests with Android’s own tool');

export const installWebKit = () =>
  installExtra(['Xvfb', 'WebKitWebDriver'], ['webkit2gtk-driver', 'xvfb'], 'The Safari journey');
