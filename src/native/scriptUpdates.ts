import * as Updates from 'expo-updates';
import type { ScriptUpdates } from './scriptUpdates.types';

const CHANNEL_PARAMETER = 'channel';

const overTheAir: ScriptUpdates = {
  runningMadeAt: () => (Updates.isEmbeddedLaunch ? null : (Updates.createdAt?.getTime() ?? null)),
  async check() {
    const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
    return { available: isAvailable, rollBack: isRollBackToEmbedded };
  },
  async fetch() {
    const { isNew, manifest } = await Updates.fetchUpdateAsync();
    return { isNew, madeAt: manifest && 'createdAt' in manifest ? Date.parse(manifest.createdAt) : null };
  },
  reload: () => Updates.reloadAsync(),
  channel: async () => (await Updates.getExtraParamsAsync())[CHANNEL_PARAMETER] ?? null,
  setChannel: (channel) => Updates.setExtraParamAsync(CHANNEL_PARAMETER, channel),
};

export const scriptUpdates: ScriptUpdates | null = Updates.isEnabled ? overTheAir : null;
