import { Refusal } from '@/features/admin/kit/Refusal';
import { HelpingNow, SupportList } from '@/features/admin/staff/supportPages';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';

const TITLE = 'Families I can help';

export default function FamiliesICanHelp() {
  useTheme();
  const { support, staff, household } = useMe();
  if (support) return <HelpingNow title={TITLE} family={household.name} />;
  return staff ? (
    <SupportList title={TITLE} />
  ) : (
    <Refusal title={TITLE} text="This is for Hobri support only." />
  );
}
