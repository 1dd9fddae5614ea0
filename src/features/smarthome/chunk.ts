// Imported only by `onDemand`, which tells why.
export { CamerasIn } from './cameras/CamerasIn';
export { DoorWatcher } from './doorbell/DoorWatcher';
export { forgetHa } from './link/link';
export { SignInReturn } from './link/SignInReturn';
export { HouseRequests } from './requests/HouseRequests';
export { sayOnSpeakers } from './requests/sayOnSpeakers';
export { SmartHomeIn } from './rooms/SmartHomeIn';
export { Gate } from './settings/Gate';
