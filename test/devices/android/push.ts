/** A phone whose owner has yet to allow notifications, and then does. */
let allowed = false;

const answer = async () => ({
  status: allowed ? 'granted' : 'undetermined',
  granted: allowed,
  canAskAgain: true,
  expires: 'never',
});

export const ExpoNotificationPermissionsModule = {
  getPermissionsAsync: answer,
  async requestPermissionsAsync() {
    allowed = true;
    return answer();
  },
};

const TOKEN = 'a-push-token';

export const ExpoPushTokenManager = {
  async getDevicePushTokenAsync(this: { emit(event: string, about: object): void }) {
    this.emit('onDevicePushToken', { devicePushToken: TOKEN });
    return TOKEN;
  },
  async unregisterForNotificationsAsync() {},
};

export const ExpoNotificationChannelManager = {
  setNotificationChannelAsync: async (id: string, channel: object) => ({ id, ...channel }),
};

export const ExpoNotificationsEmitter = {
  getLastNotificationResponse: () => null,
  clearLastNotificationResponse() {},
};
