import { useEffect, useState } from 'react';
import { clearWaiting } from '@/foundation/session/pairingWait';
import { useSession } from '@/foundation/session/session';
import { Btn } from '@/foundation/ui/Btn';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useWidthFrom } from '@/foundation/ui/hooks/useWidth';
import { Loading } from '@/foundation/ui/layout';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { ToHome } from '@/foundation/ui/ToHome';
import { PAIR_CODE_LENGTH } from '@/setup/entry/codes';
import { Column } from '@/setup/entry/Column';
import { enter } from '@/setup/entry/enter';
import { ByCode } from '@/setup/entry/pairing/ByCode';
import { ByQr } from '@/setup/entry/pairing/ByQr';
import { cutName } from '@/setup/entry/pairing/deviceName';
import { useLinkedCode } from '@/setup/entry/useLinkedCode';

async function paired() {
  await clearWaiting();
  await enter();
}

export default function Pair() {
  useTheme();
  const { me, loading } = useSession();
  const [byCode, setByCode] = useState(false);
  const start = useLinkedCode(PAIR_CODE_LENGTH, () => setByCode(true));
  const linkName = cutName(useParams<'name'>().name ?? '');
  const [typedName, setName] = useState<string>();
  const wide = useWidthFrom('wide');
  const name = typedName ?? (linkName || (wide ? 'Kitchen screen' : 'Phone'));
  const shared = !!me?.shared;

  useEffect(() => {
    if (shared) void clearWaiting();
  }, [shared]);

  if (loading) return <Loading />;
  if (shared) return <ToHome />;
  return (
    <Screen title="Set up this device">
      {byCode ? (
        <Column>
          <ByCode key={start} name={name} setName={setName} start={start} done={paired} />
        </Column>
      ) : (
        <ByQr name={name} wide={wide} frame={wide || !!linkName} done={paired} />
      )}
      <Btn
        label={byCode ? 'Show the QR code instead' : 'Type a code instead'}
        onPress={() => setByCode(!byCode)}
        // Left of the offline chip, which lies in the middle of a low frame's bottom edge.
        style={wide && { alignSelf: byCode ? 'center' : 'flex-start' }}
      />
    </Screen>
  );
}
