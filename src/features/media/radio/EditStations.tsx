import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Choice } from '@/foundation/ui/Choice';
import { Field } from '@/foundation/ui/Field';
import { Card, Row } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';
import { H, P } from '@/foundation/ui/text';
import { deleteStation, restoreStarterStations, saveStation } from './calls';
import type { Station, StationForm, StationList } from './records';

const BLANK: StationForm = { name: '', url: '', emoji: '📻', category: 'Kids' };

interface Props {
  stations: Station[];
  groups: string[];
  busy: boolean;
  /** Makes the call and shows the list in its answer. Returns whether it went through. */
  send: (call: () => Promise<StationList>) => Promise<boolean>;
}

export function EditStations({ stations, groups, busy, send }: Props) {
  /** What the form was filled with. */
  const [opened, setOpened] = useState(BLANK);
  const [form, setForm] = useState(BLANK);
  const { target, go } = useScrollTo();
  const changing = !!form.id;
  const listedName = stations.find(({ id }) => id === form.id)?.name ?? form.name;
  const bound = (key: keyof StationForm) => ({
    value: form[key],
    onChangeText: (text: string) => setForm({ ...form, [key]: text }),
  });

  async function save() {
    // Another station may have been begun while this one was on its way.
    if (await send(() => saveStation(opened, form))) setForm((now) => (now === form ? BLANK : now));
  }

  function open(station: StationForm) {
    setOpened(station);
    setForm(station);
  }

  function change({ id, name, url, emoji, category }: Station) {
    open({ id, name, url, emoji, category });
    go();
  }

  return (
    <>
      <Card cardRef={target} hot={changing}>
        <H>{changing ? `Change station: ${listedName}` : 'Add a station'}</H>
        <P muted>
          Paste the station’s stream address (it must start with https://). You can find stations at
          radio-browser.info: copy the address that it calls “Stream URL”.
        </P>
        <Field label="Name" {...bound('name')} maxLength={60} placeholder="Kids Radio" />
        <Field
          label="Stream address"
          {...bound('url')}
          autoCapitalize="none"
          inputMode="url"
          placeholder="https://…"
        />
        <Row>
          <Field label="Emoji" {...bound('emoji')} maxLength={8} boxStyle={s.emoji} />
          <Field label="Group" {...bound('category')} maxLength={30} boxStyle={s.fill} />
        </Row>
        {groups.length > 0 && (
          <Choice
            options={groups.map((group) => [group, group])}
            value={form.category}
            onChange={(category) => setForm({ ...form, category })}
          />
        )}
        <Row>
          <Btn kind="primary" label={changing ? 'Save' : 'Add station'} busy={busy} onPress={save} />
          {changing && <Btn label="Cancel" onPress={() => open(BLANK)} />}
          <Btn label="Put the starter stations back" onPress={() => send(restoreStarterStations)} />
        </Row>
      </Card>
      {stations.map((station) => (
        <Card key={station.id} role="group" aria-label={station.name}>
          <Row>
            <P bold style={s.name}>
              {station.emoji} {station.name} <P muted>· {station.category}</P>
            </P>
            <Btn label="Change" onPress={() => change(station)} />
            <Btn kind="danger" label="Remove" onPress={() => send(() => deleteStation(station.id))} />
          </Row>
        </Card>
      ))}
    </>
  );
}

const s = StyleSheet.create({
  emoji: { width: 90 },
  fill: { flex: 1 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 240 },
});
