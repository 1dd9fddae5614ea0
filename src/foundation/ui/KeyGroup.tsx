import { useId, type Ref } from 'react';
import type { View, ViewProps } from 'react-native';
import { KeyGroupContext } from './hooks/usePress';
import { Group } from './layout';

/** Small `rapid` keys side by side. Of two neighbours that are tapped quickly in turn, each takes its own tap. */
export function KeyGroup(props: ViewProps & { ref?: Ref<View> }) {
  return (
    <KeyGroupContext value={useId()}>
      <Group {...props} />
    </KeyGroupContext>
  );
}
