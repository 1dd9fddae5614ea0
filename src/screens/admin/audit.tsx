import { ActivityLog } from '@/features/admin/audit/ActivityLog';
import { Refusal } from '@/features/admin/kit/Refusal';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';

const TITLE = 'Activity log';

export default function AuditLog() {
  useTheme();
  return useMe().role === 'grownup' ? (
    <ActivityLog title={TITLE} />
  ) : (
    <Refusal title={TITLE} text="Only grown-ups can see the activity log." />
  );
}
