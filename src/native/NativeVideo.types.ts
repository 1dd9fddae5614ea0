export interface NativeVideoProps {
  uri: string;
  headers: Record<string, string>;
  autoPlay?: boolean;
  /** A muted video shows no controls. */
  muted?: boolean;
  fit: 'contain' | 'cover';
  /** Offers to fill the device. That hides whatever rings, and on Android the app's timers stand still. */
  fullScreen: boolean;
  onEnd?: () => void;
  /** It can't be loaded. New headers then give it another try. */
  onFail?: () => void;
}
