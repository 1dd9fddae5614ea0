import { useState } from 'react';
import { fmtTime } from '@/foundation/clock/familyTime';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import type { DeviceRecord } from '@/kits/family/deviceRecords';
import { splitDevices } from '@/kits/family/devices';
import { Entry } from '../Entry';
import { removedLine } from './deviceLines';
import { DeviceRow } from './DeviceRow';
import type { DevicesState } from './useDevices';

export function DeviceListCard({ state, restricted }: { state: DevicesState; restricted: boolean }) {
  const helping = !!useMe().support;
  const { data } = state;
  const { connected, history } = splitDevices(data?.devices ?? [], (device) => device.revoked_at);
  return (
    <Card>
      <H>🖥️ Screens and phones</H>
      <P muted>Kitchen screens and kids’ phones. A lost one can be cut off here at once.</P>
      {connected.length > 0 && <P bold>Connected ({connected.length})</P>}
      {data &&
        connected.map((device) => (
          <DeviceRow key={device.id} device={device} state={state} now={data.at} restricted={restricted} />
        ))}
      {data && !connected.length && (
        <P>{history.length ? 'No screens or phones connected right now.' : 'No screens or phones yet.'}</P>
      )}
      {data?.support.map((helper) => (
        <Entry key={helper.name + helper.until} name={`🤝 ${helper.name} (helping)`}>
          <P muted>Hobri support · until {fmtTime(helper.until)}</P>
          {!helping && (
            <Row>
              <Btn label="Stop helping" kind="danger" onPress={() => state.stopHelping(helper)} />
            </Row>
          )}
        </Entry>
      ))}
      {history.length > 0 && <History removed={history} />}
    </Card>
  );
}

function History({ removed }: { removed: DeviceRecord[] }) {
  const [shown, setShown] = useState(false);
  return (
    <>
      <Row>
        <Btn
          label={shown ? 'Hide history' : `Show history (${removed.length})`}
          onPress={() => setShown(!shown)}
        />
      </Row>
      {shown && (
        <>
          <P bold>History (removed devices)</P>
          {removed.map((device) => (
            <Entry key={device.id} name={device.name} muted>
              <P muted>{removedLine(device)}</P>
            </Entry>
          ))}
        </>
      )}
    </>
  );
}
