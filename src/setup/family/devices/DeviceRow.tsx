import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import type { DeviceRecord } from '@/kits/family/deviceRecords';
import { PresenceLine } from '@/kits/family/PresenceLine';
import { Entry } from '../Entry';
import { clockLine, presenceOf, whoLine } from './deviceLines';
import type { DevicesState } from './useDevices';

interface Props {
  device: DeviceRecord;
  state: DevicesState;
  now: number;
  restricted: boolean;
}

export function DeviceRow({ device, state, now, restricted }: Props) {
  const { setup } = device;
  const managed = !restricted && device.kind === 'frame' && !!setup?.owner;
  const busy = state.switching === device.id;
  const panelOpen = managed && state.ownerPanel === device.id;

  return (
    <Entry name={device.name}>
      <PresenceLine {...presenceOf(device, now)} />
      <P muted>{whoLine(device, now)}</P>
      {setup?.clock && <P muted>{clockLine(setup.clock)}</P>}
      <Row>
        {managed &&
          (setup.adb ? (
            <Btn label="Close now" kind="primary" busy={busy} onPress={() => state.closeSetup(device)} />
          ) : (
            <Btn label="Open remote setup (30 min)" busy={busy} onPress={() => state.openSetup(device)} />
          ))}
        <Btn label="Cut off" kind="danger" onPress={() => state.cutOff(device)} />
        {managed && (
          <Btn
            label={panelOpen ? 'Less' : 'More…'}
            onPress={() => state.setOwnerPanel(panelOpen ? null : device.id)}
          />
        )}
      </Row>
      {panelOpen && (
        <>
          <P muted>
            Hobri is in charge of this frame: it updates itself and keeps remote setup closed. Removing that
            can only be undone by setting the frame up again.
          </P>
          <Row>
            <Btn label="Remove device owner" kind="danger" onPress={() => state.release(device)} />
          </Row>
        </>
      )}
    </Entry>
  );
}
