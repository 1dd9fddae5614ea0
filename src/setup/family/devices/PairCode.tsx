import { View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Dialog } from '@/foundation/ui/overlay/Dialog';
import { QR } from '@/foundation/ui/QR';
import { P } from '@/foundation/ui/text';
import type { ShownPairCode } from '@/kits/family/deviceRecords';
import { BigCode } from '@/setup/entry/BigCode';
import { groupedCode } from '@/setup/entry/codes';
import { pairCodeLink } from './calls';

export function PairCode({ p, onClose }: { p: ShownPairCode; onClose: () => void }) {
  const titles = {
    pc: `💻 Code for ${p.name}’s computer`,
    screen: '📺 Code for the kitchen screen',
    phone: `📱 Code for ${p.name}’s phone`,
  };
  return (
    <Dialog title={titles[p.kind]} onClose={onClose}>
      {p.kind === 'phone' && (
        <View style={{ alignSelf: 'center' }}>
          <QR text={pairCodeLink(p.code)} size={200} />
        </View>
      )}
      <BigCode size={36}>{groupedCode(p.code)}</BigCode>
      <Instruction {...p} />
      <P muted>Works once, for 10 minutes.</P>
      <Btn label="Done" kind="primary" onPress={onClose} />
    </Dialog>
  );
}

function Instruction({ kind, name }: ShownPairCode) {
  if (kind === 'pc')
    return <P>On the computer, open Hobri PC time (signed in as {name}) and type this code.</P>;
  return (
    <P>
      {kind === 'screen' ? (
        'On the kitchen screen, open Hobri'
      ) : (
        <>
          Scan this with {name}’s phone camera and tap <P bold>Pair</P>. Or on {name}’s phone open Hobri
        </>
      )}{' '}
      → <P bold>Set up this screen or a kid’s phone</P> → <P bold>Type a code instead</P>, and type the code.
    </P>
  );
}
