import { getSettings } from '@/features/bank/money/calls';
import { SettingsForm } from '@/features/bank/settings/SettingsForm';
import { useMe } from '@/foundation/session/useMe';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Loading } from '@/foundation/ui/layout';
import { Screen } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function BankSettings() {
  useTheme();
  const grown = useMe().role === 'grownup';
  const { data, error } = useLoad(grown ? 'settings' : null, getSettings, { once: true });

  function body() {
    if (!grown) return <P>Only grown-ups can change the bank.</P>;
    if (!data) return error ? <Err msg={error} /> : <Loading />;
    return <SettingsForm answer={data} />;
  }

  return <Screen title="Bank settings">{body()}</Screen>;
}
