import type { MeRecord } from '@/foundation/session/records';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { domainOf } from '../entities/entityId';
import type { HaState } from '../entities/records';
import { loadKitchenScreens } from '../policy/calls';
import { MAX_SPEAKERS, type AnnounceRule } from '../policy/records';
import { friendlyName } from './choices';
import { EntityChips } from './EntityChips';
import { OneOrNone } from './OneOrNone';
import { PickChip } from './PickChip';
import type { Family } from './saves';

const MODES: [AnnounceRule['mode'], string][] = [
  ['none', 'None'],
  ['google', 'Google Assistant broadcast (every Google speaker)'],
  ['speakers', 'Speak on these speakers'],
];

interface Props {
  me: MeRecord;
  entities: HaState[];
  family: Family;
}

export function AnnounceCard({ me, entities, family: { choices, keyOf, keepFam } }: Props) {
  const rule = choices.announce;
  const keep = (change: Partial<AnnounceRule>) => keepFam({ announce: { ...rule, ...change } });
  const screens =
    useLoad(me.role, async () => (me.role === 'grownup' ? loadKitchenScreens() : [])).data ?? [];
  /** Once the chosen one has left the family, none sends it until another is chosen. */
  const chosenIsGone = !!rule.relay && !screens.some(({ id }) => id === rule.relay);
  const allIn = (domain: string) => entities.filter((entity) => domainOf(entity.entity_id) === domain);
  const voices = allIn('tts').map((entity) => ({ key: keyOf(entity.entity_id), name: friendlyName(entity) }));
  /** The one that speaks: the chosen voice may be gone from the house. */
  const voice = voices.find(({ key }) => key === rule.tts) ?? voices[0];

  return (
    <Card>
      <H>📣 Broadcasts: also announce on</H>
      <P muted>
        A broadcast from Hobri can also play on the house’s speakers. One kitchen screen with Home Assistant
        sends it there. Help: Broadcasts on Google speakers.
      </P>
      <ChipRow>
        {MODES.map(([mode, label]) => (
          <PickChip key={mode} label={label} on={rule.mode === mode} onPress={() => keep({ mode })} />
        ))}
      </ChipRow>
      {rule.mode === 'speakers' && (
        <>
          <EntityChips
            entities={allIn('media_player')}
            keyOf={keyOf}
            picked={rule.speakers}
            max={MAX_SPEAKERS}
            onChange={(speakers) => keep({ speakers })}
          />
          <P bold>Voice (Home Assistant’s text-to-speech)</P>
          {voices.length ? (
            <ChipRow>
              {voices.map(({ key, name }) => (
                <PickChip
                  key={key}
                  label={name}
                  on={rule.tts === key}
                  ticked={key === voice?.key}
                  onPress={() => keep({ tts: key })}
                />
              ))}
            </ChipRow>
          ) : (
            <P muted>Home Assistant has no text-to-speech yet (Settings → Voice assistants there).</P>
          )}
        </>
      )}
      {rule.mode !== 'none' && screens.length > (chosenIsGone ? 0 : 1) && (
        <OneOrNone
          title="Which kitchen screen sends it"
          none="Whichever is first"
          options={screens}
          value={rule.relay}
          onChange={(relay) => keep({ relay })}
        />
      )}
    </Card>
  );
}
