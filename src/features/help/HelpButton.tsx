import { useState } from 'react';
import { Text } from 'react-native';
import { useSegments } from 'expo-router';
import { t } from '@/foundation/language/t';
import type { HeaderEndProps } from '@/foundation/ui/HeaderEnd';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed, useTheme } from '@/foundation/ui/theme';
import { HelpSheet } from './HelpSheet';
import type { RouteKey } from './records';
import { routeKey } from './routes';

/** The "?" that opens the help page of the screen it stands on. */
export function HelpButton({ box, text }: HeaderEndProps) {
  useTheme();
  const segments = useSegments();
  const [openOn, setOpenOn] = useState<RouteKey | null>(null);
  return (
    <>
      <Tap
        label={t('Help')}
        hitSlop={4}
        onPress={() => setOpenOn(routeKey(segments))}
        style={[s.button, box]}
      >
        <Text style={[s.sign, text]}>?</Text>
      </Tap>
      {openOn !== null && <HelpSheet route={openOn} onClose={() => setOpenOn(null)} />}
    </>
  );
}

const s = themed(() => ({
  button: {
    minWidth: 40,
    minHeight: 40,
    marginLeft: 'auto',
    borderRadius: 999,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sign: { fontSize: 18, fontWeight: '900', color: c.ink },
}));
