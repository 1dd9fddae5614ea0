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

const mayInstall = () => process.getuid?.() === 0 && !!output('command -v apt-get');
const NO_QUESTIONS = { DEBIAN_FRONTEND: 'noninteractive' };

/** Installs Chromium and the fonts where they are missing, or says how. Returns Chromium's path. */
export function installBrowser() {
  const missing = [...(findChromium() ? [] : [BROWSERS[0]]), ...missingFonts()];
  if (missing.length > 0) {
    const install = `apt-get install -y fontconfig ${missing.join(' ')}`;
    if (!mayInstall()) {
      console.error(
        `The browser tests need ${missing.join(' and ')}. On Debian:\n\n  sudo apt-get update && sudo ${install}\n`,
      );
      console.error('Elsewhere, install Chromium or Chrome and set CHROMIUM to its full path.');
      process.exit(1);
    }
    run(`apt-get update && ${install}`, NO_QUESTIONS);
  }
  return findChromium();
}

/** Installs Safari's engine where it is missing. One journey needs it, and is skipped without it. */
export function installWebKit() {
  const isThere = () => !!output('command -v Xvfb && command -v WebKitWebDriver');
  const install = 'apt-get install -y webkit2gtk-driver xvfb';
  if (!isThere() && mayInstall()) {
    const env = { ...process.env, ...NO_QUESTIONS };
    spawnSync(`apt-get update && ${install}`, { shell: true, stdio: 'inherit', env });
  }
  if (!isThere()) console.log(`The Safari journey will be skipped. On Debian it needs: sudo ${install}`);
}
