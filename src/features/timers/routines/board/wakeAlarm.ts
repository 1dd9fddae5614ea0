import { mono, now } from '@/foundation/clock/clock';
import { ALARM_SOUNDS, isAlarmSound, type AlarmSoundKey, type SoundName } from '@/kits/speech/soundNames';

/** The alarm gives up this long after the wake-up time. */
export const WAKE_FOR_MS = 1_800_000;

const TICK_MS = 500;
const STAGE_MS = 300_000;
const PAUSE_MS = 400;
const SPEECH_MS = 5000;
const SPEAKS_EVERY = 4;
const GET_UP = 'Good morning! Time to get up. Race to Breakfast is starting!';

export interface WakePorts {
  play(sound: SoundName, volume: number): void;
  say(text: string): void;
  canSetVolume(): boolean;
  /** Returns the function that sets the volume back. */
  louder(level: number): () => void;
}

interface Options {
  startAt: number;
  /** The family's wake-up sound. */
  first: string;
  onRunOut: () => void;
}

function stageAt(passed: number, first: string): { level: number; sound: AlarmSoundKey; speaks?: boolean } {
  if (passed < STAGE_MS) return { level: 0.35, sound: isAlarmSound(first) ? first : 'birds' };
  if (passed < 2 * STAGE_MS) return { level: 0.7, sound: first === 'marimba' ? 'bells' : 'marimba' };
  return { level: 1, sound: 'rise', speaks: true };
}

/** Rings louder and louder. Returns the function that stops it. */
export function startWakeAlarm({ startAt, first, onRunOut }: Options, ports: WakePorts): () => void {
  let raised: { level: number; setBack?: () => void } | undefined;
  let lastPlay = -Infinity;
  let plays = 0;

  function setVolumeBack() {
    raised?.setBack?.();
    raised = undefined;
  }

  function stop() {
    clearInterval(ticker);
    setVolumeBack();
  }

  function tick() {
    const passed = now() - startAt;
    if (passed > WAKE_FOR_MS) {
      stop();
      return onRunOut();
    }
    const { level, sound, speaks } = stageAt(passed, first);
    if (raised?.level !== level) {
      setVolumeBack();
      raised = { level, setBack: ports.canSetVolume() ? ports.louder(level) : undefined };
    }

    const { file, every } = ALARM_SOUNDS[sound];
    const time = mono();
    if (time - lastPlay < every + PAUSE_MS) return;
    plays++;
    if (speaks && plays % SPEAKS_EVERY === 0) {
      lastPlay = time + SPEECH_MS;
      ports.say(GET_UP);
    } else {
      lastPlay = time;
      ports.play(file, raised?.setBack ? 1 : level);
    }
  }

  const ticker = setInterval(tick, TICK_MS);
  tick();
  return stop;
}
