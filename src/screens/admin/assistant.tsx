import { SettingsPage } from '@/features/admin/assistant/settings/SettingsPage';
import { Refusal } from '@/features/admin/kit/Refusal';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';

const TITLE = '💬 Ask Hobri';

export default function AssistantSettings() {
  useTheme();
  return useMe().role === 'grownup' ? <SettingsPage title={TITLE} /> : <Refusal title={TITLE} />;
}
