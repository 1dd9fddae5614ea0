import { useState } from 'react';
import { View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import type { Run } from '@/foundation/ui/hooks/useAction';
import { ListRow } from '@/foundation/ui/ListRow';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { FieldRow } from '../kit/FieldRow';
import { deleteHouseClient, makeHouseClient } from './calls';
import { clientLine } from './lines';
import type { HouseClient, MadeClient } from './records';

const HOUSE_VOICE_STEPS = [
  'Tap “Make Home Assistant sign-in details” below, and leave this page open.',
  'In Home Assistant, open Settings → Devices & services → Add integration → Model Context Protocol.',
  'URL: {mcpUrl} → Submit.',
  'Home Assistant opens “Add application credentials”. Name them Hobri, copy the OAuth client ID and the OAuth client secret from this page, and tap Add.',
  'The setup starts again. Type the URL once more, Submit, and choose “Use existing credentials”.',
  'Tap “Open website”. On the Hobri page, a grown-up signs in and taps Allow with the house voice. If My Home Assistant asks for your Home Assistant’s address, give it.',
  'Last, open the options of the Claude conversation agent (Settings → Devices & services → Anthropic). Under “Control Home Assistant”, tick Hobri too.',
];

interface Props {
  mcpUrl?: string;
  clients?: HouseClient[];
  act: Run;
}

export function HouseVoiceCard({ mcpUrl = '…', clients = [], act }: Props) {
  const [haUrl, setHaUrl] = useState('');
  const [made, setMade] = useState<MadeClient>();
  // The secret can't be shown again, so it outlives the turn in which it was made.
  useUnsaved(!!made);
  const makeHouse = () => act(async () => setMade(await makeHouseClient(haUrl.trim())));

  return (
    <Section title="🏠 Home Assistant (house voice)">
      <P>
        Talk to Hobri from any tablet or room microphone, through Home Assistant’s voice assistant: “what’s
        for dinner Thursday?”, “add milk to the shopping list”. Everyone in the house can talk to it, so it
        can only look things up and add to lists and the shopping list. No other changes, and no money,
        settings, people or devices.
      </P>
      {HOUSE_VOICE_STEPS.map((step, i) => (
        <P key={step} selectable>{`${i + 1}. ${step.replace('{mcpUrl}', () => mcpUrl)}`}</P>
      ))}
      {made && <Secret {...made} />}
      <FieldRow
        label="Home Assistant address (only if it doesn’t use My Home Assistant)"
        placeholder="http://homeassistant.local:8123"
        inputMode="url"
        autoCapitalize="none"
        value={haUrl}
        onChangeText={setHaUrl}
      >
        <Btn label="Make Home Assistant sign-in details" kind="primary" onPress={makeHouse} />
      </FieldRow>
      {clients.map((client) => {
        const remove = () =>
          act(() => deleteHouseClient(client.id), 'Deleted. Home Assistant is disconnected.');
        return (
          <ListRow
            key={client.id}
            label={client.name}
            buttons={<Btn label="Delete" kind="danger" onPress={remove} />}
          >
            <P bold>{client.name}</P>
            <P muted selectable>
              {clientLine(client)}
            </P>
          </ListRow>
        );
      })}
    </Section>
  );
}

function Secret({ clientId, clientSecret }: MadeClient) {
  return (
    <View style={s.secret}>
      <P role="status" bold>
        Copy these into Home Assistant now. The secret is shown only this once.
      </P>
      <View>
        <P muted>OAuth client ID</P>
        <P bold selectable>
          {clientId}
        </P>
      </View>
      <View>
        <P muted>OAuth client secret</P>
        <P bold selectable>
          {clientSecret}
        </P>
      </View>
    </View>
  );
}

const s = themed(() => ({
  secret: {
    gap: 8,
    padding: 12,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: c.mustard,
    backgroundColor: c.cream,
  },
}));
