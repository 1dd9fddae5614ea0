import { ReleasesPage } from '@/features/admin/staff/releases/ReleasesPage';
import { StaffOnly } from '@/features/admin/staff/StaffScreen';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';

export default function StaffReleases() {
  useTheme();
  return useMe().staff ? <ReleasesPage /> : <StaffOnly />;
}
