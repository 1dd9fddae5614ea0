import type { DeviceSpeech, DeviceSpeechOptions, SpeechEnd } from '@/native/deviceSpeech.types';

/** A voice that goes on until the test ends it. */
export const deviceVoice = {
  said: [] as string[],
  saying: null as DeviceSpeechOptions | null,
  end(how: SpeechEnd = 'done') {
    const { saying } = deviceVoice;
    deviceVoice.saying = null;
    saying?.onEnd?.(how);
  },
};

export const deviceSpeech: DeviceSpeech = {
  say(text, options) {
    deviceVoice.end('stopped');
    deviceVoice.said.push(text);
    deviceVoice.saying = options;
    options.onStart?.();
    return () => {
      if (deviceVoice.saying === options) deviceVoice.end('stopped');
    };
  },
  stop: () => deviceVoice.end('stopped'),
};
