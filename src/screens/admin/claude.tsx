import { ConnectorsPage } from '@/features/admin/connectors/ConnectorsPage';
import { Refusal } from '@/features/admin/kit/Refusal';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';

const TITLE = 'Claude';

export default function ClaudeAdmin() {
  useTheme();
  const { role, household } = useMe();
  if (role !== 'grownup') return <Refusal title={TITLE} />;
  // When a support session ends, that family's lists and secret go with it.
  return <ConnectorsPage key={household.id} title={TITLE} />;
}
