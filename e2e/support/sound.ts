import { expect, type Page } from '@playwright/test';
import type { SoundName } from '@/kits/speech/soundNames';

interface SaidClip {
  text: string;
  voice: string;
  volume: number;
  /** It played to its end. */
  finished: boolean;
}

interface PlayedSound {
  /** A built-in sound's name, or a stream's address. */
  name: string;
  volume: number;
}

/** A text said by the device's own voice. */
interface DeviceText {
  text: string;
  rate: number;
  finished: boolean;
}

interface Heard {
  clips: SaidClip[];
  deviceTexts: DeviceText[];
  sounds: PlayedSound[];
}

declare global {
  var heardByJourney: Heard | undefined;
}

/** The fastest that Chromium plays. */
const FAST = 16;

/** Runs in the page, and watches the browser's own audio element: the app knows nothing of it. */
function watchAudio(speechRate: number) {
  if (globalThis.heardByJourney) return;
  const heard: Heard = (globalThis.heardByJourney = { clips: [], deviceTexts: [], sounds: [] });
  const latestClip = new WeakMap<HTMLMediaElement, SaidClip>();

  /** The stand-in tags each clip with its text and voice. */
  async function readTags(clip: SaidClip, address: string) {
    const wav = await (await fetch(address)).arrayBuffer();
    const byteForByte = new TextDecoder('latin1').decode(wav);
    const tag = (name: string) => {
      const start = byteForByte.indexOf(name) + 8;
      return new TextDecoder().decode(wav.slice(start, byteForByte.indexOf('\0', start)));
    };
    Object.assign(clip, { text: tag('INAM'), voice: tag('IART') });
  }

  const { play } = HTMLMediaElement.prototype;
  HTMLMediaElement.prototype.play = async function () {
    const { src, volume } = this;
    if (!src.startsWith('blob:')) {
      await play.call(this);
      heard.sounds.push({ name: /\/([a-z-]+)(\.\w+)?\.wav$/.exec(src)?.[1] ?? src, volume });
      return;
    }
    const clip = { text: '', voice: '', volume, finished: false };
    latestClip.set(this, clip);
    this.addEventListener('ended', () => (clip.finished = latestClip.get(this) === clip), { once: true });
    this.playbackRate = speechRate;
    await play.call(this);
    heard.clips.push(clip);
    void readTags(clip, src);
  };

  // Headless Chromium has no voices, so this one plays the part, a word at a time.
  const wordMs = 320 / speechRate;
  let nextWord: ReturnType<typeof setTimeout> | undefined;
  speechSynthesis.cancel = () => clearTimeout(nextWord);
  speechSynthesis.speak = (utterance) => {
    const said = { text: utterance.text, rate: Number(utterance.rate.toFixed(2)), finished: false };
    const starts = Array.from(utterance.text.matchAll(/\S+/g), (word) => word.index);
    const report = (type: string, charIndex = 0) =>
      utterance.dispatchEvent(new SpeechSynthesisEvent(type, { utterance, charIndex }));
    const goOn = () => {
      said.finished = starts.length === 0;
      if (said.finished) return void report('end');
      nextWord = setTimeout(goOn, wordMs);
      report('boundary', starts.shift());
    };
    heard.deviceTexts.push(said);
    report('start');
    nextWord = setTimeout(goOn);
  };
}

const matching = (text: string | RegExp) => (typeof text === 'string' ? text : expect.stringMatching(text));

/**
 * Hears what the page really says and plays from now on, since its last load. Speech runs fast, so that no
 * journey waits for it, unless `realTime` is set.
 */
export async function listenTo(page: Page, { realTime = false } = {}) {
  const rate = realTime ? 1 : FAST;
  await page.addInitScript(watchAudio, rate);
  await page.evaluate(watchAudio, rate);

  const heard = () =>
    page.evaluate(() => globalThis.heardByJourney ?? { clips: [], deviceTexts: [], sounds: [] });
  const clips = async () => (await heard()).clips;
  const sounds = async () => (await heard()).sounds;
  /** One text a clip, oldest first: a long speech is several clips, and emoji are never said. */
  const said = async () => (await clips()).map(({ text }) => text);
  const deviceTexts = async () => (await heard()).deviceTexts;
  /** What the device's own voice said, where no clip could be played. */
  const saidByDevice = async () => (await deviceTexts()).map(({ text }) => text);
  const played = async () => (await sounds()).map(({ name }) => name);

  return {
    clips,
    sounds,
    said,
    deviceTexts,
    saidByDevice,
    played,
    expectSaid: (text: string | RegExp) => expect.poll(said).toContainEqual(matching(text)),
    expectSaidByDevice: (text: string | RegExp) => expect.poll(saidByDevice).toContainEqual(matching(text)),
    expectPlayed: (name: SoundName) => expect.poll(played).toContain(name),
  };
}
