export interface NativeVideoProps {
  uri: string;
  headers: Record<string, string>;
  autoPlay?: boolean;
  /** A muted video shows no controls. */
  muted?: boolean;
  fit: 'contain' | 'cover';
  onEnd?: () => void;
}
