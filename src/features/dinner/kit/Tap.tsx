import { View } from 'react-native';
import { Tap as BaseTap, type TapProps as BaseProps } from '@/foundation/ui/Tap';
import { asGrown, useGrown } from './grown';

export interface TapProps extends BaseProps {
  /** For what grown-ups do: a kitchen screen asks for one first, and a kid's own phone doesn't show it. */
  grown?: boolean;
}

export function Tap({ grown, onPress, ...tap }: TapProps) {
  const shows = useGrown() || !grown;
  return shows && <BaseTap {...tap} onPress={grown ? asGrown(() => onPress?.()) : onPress} />;
}

/** Words for everybody to read, which a grown-up can press to change what they tell. */
export function Editable({ style, children, onPress }: Pick<BaseProps, 'style' | 'children' | 'onPress'>) {
  if (!useGrown()) return <View style={style}>{children}</View>;
  return (
    <Tap grown onPress={onPress} style={style}>
      {children}
    </Tap>
  );
}
