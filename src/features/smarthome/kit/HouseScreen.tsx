import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { MeRecord } from '@/foundation/session/records';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import type { HaConfig } from '../link/deviceLink';
import type { LiveConnection } from '../link/useLive';
import { HouseNote } from './HouseNote';
import { LiveChip } from './LiveChip';
import { NotReady } from './NotReady';
import type { GrownupGate } from './useGrownupGate';
import { SETTINGS_WHY } from './words';

interface Props {
  me: MeRecord;
  title: string;
  cfg: HaConfig | null | undefined;
  connection: LiveConnection;
  gate: GrownupGate;
  /** What the gate says on the way to the settings. */
  settingsWhy?: string;
  /** Of the column that holds the notes and the children. */
  columnStyle?: ViewStyle;
  /** What to say when the house holds nothing for this page; null when it holds something. */
  nothing: string | null;
  children: ReactNode;
}

/** The frame of a page that shows the house. Its children show only on a linked device. */
export function HouseScreen({
  me,
  title,
  cfg,
  connection,
  gate,
  settingsWhy = SETTINGS_WHY,
  columnStyle,
  nothing,
  children,
}: Props) {
  const openSettings = (why: string) => gate.run(why, () => router.push('/smart-home/settings'), 'settings');
  const right = (
    <>
      {cfg && <LiveChip status={connection.status} msg={connection.msg} />}
      <HeaderBtn label="⚙" spoken="Smart home settings" onPress={() => openSettings(settingsWhy)} />
    </>
  );
  return (
    <Screen title={title} right={right} wide={!!cfg}>
      {cfg ? (
        <View style={[s.column, columnStyle]}>
          <HouseNote {...connection} nothing={nothing} />
          {children}
        </View>
      ) : (
        <NotReady me={me} what={title} cfg={cfg} onSetUp={() => openSettings(SETTINGS_WHY)} />
      )}
      {gate.sheet}
    </Screen>
  );
}

const s = StyleSheet.create({ column: { width: '100%', alignSelf: 'center', gap: 14 } });
