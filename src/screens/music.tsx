import { useEffect, useState } from 'react';
import { loadStations } from '@/features/media/radio/calls';
import { EditStations, useStationForm } from '@/features/media/radio/EditStations';
import { clearMusicError, stopMusic, useMusic } from '@/features/media/radio/music';
import { NowPlaying } from '@/features/media/radio/NowPlaying';
import type { StationList } from '@/features/media/radio/records';
import { StationTiles } from '@/features/media/radio/StationTiles';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Row } from '@/foundation/ui/layout';
import { Outcome } from '@/foundation/ui/Outcome';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function Music() {
  useTheme();
  const grown = useMe().role === 'grownup';
  const music = useMusic();
  const list = useLoad('stations', loadStations);
  const action = useAction();
  const [picked, pick] = useState<string>();
  const [editing, setEditing] = useState(false);
  if (editing && !grown) setEditing(false);
  const form = useStationForm();
  const error = action.error || list.error || music.error;
  useEffect(() => clearMusicError, []);

  const stations = list.data?.stations;
  const groups = [...new Set(stations?.map(({ category }) => category))];
  const group = groups.find((name) => name === picked) ?? groups[0];
  const send = (call: () => Promise<StationList>) => action.run(async () => list.set(await call()));

  function showGroup(name: string) {
    pick(name);
    setEditing(false);
  }

  const option = (label: string, on: boolean, onPress: () => void) => (
    <Btn key={label} label={label} on={on} onPress={onPress} />
  );

  return (
    <Screen
      title="Music"
      right={music.now && <HeaderBtn primary label="⏹ Stop" onPress={stopMusic} />}
      top={<Outcome pinned error={error} />}
    >
      <NowPlaying />
      {!stations && !list.error && <P muted>Loading stations…</P>}
      {stations && (
        <Row aria-label="Groups">
          {groups.map((name) => option(name, name === group && !editing, () => showGroup(name)))}
          {grown && option('✎ Stations', editing, () => setEditing(!editing))}
        </Row>
      )}
      {stations && editing && (
        <Settling movedBy={[error, ...stations.map(({ id }) => id)]}>
          <EditStations form={form} stations={stations} groups={groups} busy={action.busy} send={send} />
        </Settling>
      )}
      {stations && !editing && (
        <StationTiles stations={stations.filter(({ category }) => category === group)} />
      )}
      {stations?.length === 0 && !editing && (
        <P muted>No stations yet.{grown && ' Add some with ✎ Stations.'}</P>
      )}
    </Screen>
  );
}
