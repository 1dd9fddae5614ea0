import type { ViewProps } from 'react-native';

export interface TouchAreaProps extends ViewProps {
  /** Called at the start of every touch inside, whoever handles it. */
  onTouched: () => void;
}
