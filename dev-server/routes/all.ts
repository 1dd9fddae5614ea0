// One line for each module. The order does not matter.
export { alarmRoutes } from './alarms';
export { authRoutes } from './auth';
export { commandRoutes } from './commands';
export { downloadRoutes } from './downloads';
export { meRoutes } from './me';
export { pairingRoutes } from './pairing';
export { peopleRoutes } from './people';
export { smartHomeRoutes } from './smartHome';
export { supportRoutes } from './support';
export { voiceRoutes } from './voices';
export { boardRoutes } from './household/board';
export { listRoutes } from './household/lists';
export { noteRoutes } from './household/notes';
export { storageRoutes } from './household/storage';
export { accountRoutes } from './accounts';
export { consentRoutes } from './consent';
export { deviceRoutes } from './devices';
