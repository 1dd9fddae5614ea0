import { View } from 'react-native';
import { Picture } from '@/foundation/ui/Picture';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  n: number;
  picture?: string | number;
  children: string | string[];
}

export function Step({ n, picture, children }: Props) {
  return (
    <View style={s.step}>
      <P>
        <P bold>{n}. </P>
        {children}
      </P>
      {picture !== undefined && (
        <Picture
          source={picture}
          contentFit="contain"
          accessibilityLabel={`Picture of step ${n}`}
          style={s.picture}
        />
      )}
    </View>
  );
}

const s = themed(() => ({
  step: { gap: 8 },
  picture: {
    width: '100%',
    maxWidth: 560,
    aspectRatio: 16 / 9,
    marginBottom: 6,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: c.line,
  },
}));
