import { View } from 'react-native';
import { openOutside } from '@/foundation/pins/openOutside';
import { Dialog } from '@/foundation/ui/overlay/Dialog';
import { QR } from '@/foundation/ui/QR';
import { H } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { Muted } from './blocks';
import { DBtn } from './buttons';
import { HEAD } from './look';
import { closeLink, usePendingLink } from './openLink';

/** Shows the link that `openLink` offers. It lies above every sheet. */
export function LinkCard() {
  const link = usePendingLink();
  if (!link) return null;
  const { url } = link;
  const title = link.title || 'Open on your phone';

  function openHere() {
    closeLink();
    openOutside(url);
  }

  return (
    <Dialog label={title} maxWidth={460} backdropCloses onClose={closeLink}>
      <H style={s.title}>{title}</H>
      <View style={s.code}>
        <QR text={url} size={280} />
      </View>
      <Muted style={s.centred}>Scan with your phone’s camera to open it there.</Muted>
      <View style={s.buttons}>
        <DBtn label="Open here" size="big" grow onPress={openHere} />
        <DBtn label="Done" kind="primary" size="big" grow onPress={closeLink} />
      </View>
    </Dialog>
  );
}

const s = themed(() => ({
  title: { ...HEAD, fontSize: 25.5, textAlign: 'center' },
  code: { alignSelf: 'center', padding: 8, borderRadius: 8, backgroundColor: '#fff' },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 10 },
}));
