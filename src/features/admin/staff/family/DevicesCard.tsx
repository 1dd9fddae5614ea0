import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { ListRow } from '@/foundation/ui/ListRow';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { splitDevices } from '@/kits/family/devices';
import { PresenceLine } from '@/kits/family/PresenceLine';
import type { StaffDevice } from '../records';
import { presenceOf, removedLine, seenLine } from './lines';

export function DevicesCard({ devices }: { devices: StaffDevice[] }) {
  const [showsHistory, showHistory] = useState(false);
  const { connected, history } = splitDevices(devices, ({ cutOff }) => cutOff);
  const none = history.length > 0 ? 'No devices connected right now.' : 'No devices.';
  return (
    <Section title="🖥️ Devices">
      {connected.length > 0 ? <P bold muted>{`Connected (${connected.length})`}</P> : <P muted>{none}</P>}
      {connected.map((device) => (
        <Connected key={device.id} device={device} />
      ))}
      {history.length > 0 && (
        <Row>
          <Btn
            label={showsHistory ? 'Hide history' : `Show history (${history.length})`}
            onPress={() => showHistory(!showsHistory)}
          />
        </Row>
      )}
      {showsHistory && (
        <>
          <P bold muted>
            History (removed devices)
          </P>
          {history.map((device) => (
            <ListRow key={device.id}>
              <Name {...device} />
              <P muted>{removedLine(device)}</P>
            </ListRow>
          ))}
        </>
      )}
    </Section>
  );
}

function Connected({ device }: { device: StaffDevice }) {
  return (
    <ListRow>
      <Name {...device} />
      <PresenceLine {...presenceOf(device)} />
      <P muted>{seenLine(device)}</P>
    </ListRow>
  );
}

function Name({ name, kind, cutOff }: StaffDevice) {
  return (
    <P bold muted={!!cutOff}>
      {name}{' '}
      <P muted style={s.kind}>
        {kind}
      </P>
    </P>
  );
}

const s = themed(() => ({
  kind: { fontSize: 14, fontWeight: '400' },
}));
