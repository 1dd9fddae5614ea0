import { ServicePage } from '@/features/admin/staff/overview/ServicePage';
import { StaffOnly } from '@/features/admin/staff/StaffScreen';
import { useMe } from '@/foundation/session/useMe';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function Staff() {
  useTheme();
  const { tab } = useParams<'tab'>();
  return useMe().staff ? <ServicePage tab={tab === 'overview' ? 'overview' : 'families'} /> : <StaffOnly />;
}
