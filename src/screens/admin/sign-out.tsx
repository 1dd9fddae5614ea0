import { PersonalScreen } from '@/features/admin/personal/PersonalScreen';
import { SignOutEverywhere } from '@/features/admin/personal/SignOutEverywhere';
import { useTheme } from '@/foundation/ui/theme';

export default function AdminSignOut() {
  useTheme();
  return (
    <PersonalScreen
      title="Sign out everywhere"
      refusal="Only grown-ups can do this."
      what="Signing out everywhere"
    >
      <SignOutEverywhere />
    </PersonalScreen>
  );
}
