import { FamilyPage } from '@/features/admin/staff/family/FamilyPage';
import { StaffOnly } from '@/features/admin/staff/StaffScreen';
import { useMe } from '@/foundation/session/useMe';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function StaffFamily() {
  useTheme();
  const { id } = useParams<'id'>();
  return useMe().staff ? <FamilyPage id={id} /> : <StaffOnly />;
}
