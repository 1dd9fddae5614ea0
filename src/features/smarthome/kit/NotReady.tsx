import { StyleSheet } from 'react-native';
import type { MeRecord } from '@/foundation/session/records';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { H, P } from '@/foundation/ui/text';
import { HA_SUPPORTED } from '@/native/haSupport';
import type { HaConfig } from '../link/deviceLink';
import { placeOf } from './words';

interface Props {
  me: MeRecord;
  /** The page's name. */
  what: string;
  cfg: HaConfig | null | undefined;
  onSetUp: () => void;
}

/** Shown instead of a page that cannot reach the house from this device; nothing when it can. */
export function NotReady({ me, what, cfg, onSetUp }: Props) {
  if (!HA_SUPPORTED) {
    return (
      <NothingNow emoji="📱" words={`Open the Hobri app for ${what}`}>
        <P muted style={s.why}>
          {what} talks to Home Assistant straight from your phone or the kitchen screen, on the home Wi-Fi. A
          web browser can’t keep Home Assistant’s key safe, so it isn’t offered here.
        </P>
      </NothingNow>
    );
  }
  if (cfg === undefined) return <NotLoaded />;
  if (cfg) return null;
  return (
    <Card>
      <H>Not set up on this {placeOf(me)} yet</H>
      <P>
        A grown-up signs in to Home Assistant in settings (or pastes a key). It stays on this device only.
      </P>
      <Row>
        <Btn kind="primary" label="⚙ Set up" onPress={onSetUp} />
      </Row>
    </Card>
  );
}

const s = StyleSheet.create({ why: { maxWidth: 520, textAlign: 'center' } });
