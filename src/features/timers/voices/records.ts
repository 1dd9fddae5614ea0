import type { VoiceId, VoiceSettings } from '@/kits/speech/records';

export interface NamedVoice {
  id: VoiceId;
  label: string;
}

export interface NaturalVoice extends NamedVoice {
  language: string;
}

/** An older backup id, and the model that it stands for. */
export interface LegacyVoice extends NamedVoice {
  ready: boolean;
  piper: VoiceId;
}

export interface BackupModel {
  id: VoiceId;
  name: string;
  qualityLabel: string;
  language: string;
  country: string;
  state: 'ready' | 'downloading' | 'failed' | 'missing';
  /** Bytes of its download. */
  size?: number | null;
  got?: number | null;
  error?: string | null;
  speakers: number;
}

/** The answer of GET /v1/tts/catalogue. */
export interface VoiceCatalogue {
  kokoro: {
    /** The natural voices answer right now. */
    up: boolean;
    /** They are set up on this server. */
    on: boolean;
    voices: NaturalVoice[];
    hosts: NamedVoice[];
  };
  piper: BackupModel[];
  /** The backup voice program is set up on this server. */
  piperReady: boolean;
  legacy: LegacyVoice[];
}

/** The settings that hold a voice. */
export type VoiceKey = Exclude<keyof VoiceSettings, 'speed'>;
