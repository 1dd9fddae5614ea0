import { FamilyVoices } from '@/features/timers/voices/FamilyVoices';
import { useMe } from '@/foundation/session/useMe';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function Voices() {
  useTheme();
  if (useMe().role === 'grownup') return <FamilyVoices />;
  return (
    <Screen title="Voices">
      <P>Only grown-ups can change the voices.</P>
    </Screen>
  );
}
