import { Fragment } from 'react';
import { toggled } from '@/foundation/toggled';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { FlagChip } from '@/foundation/ui/FlagChip';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import type { HaItem } from '../entities/records';
import type { Family, HiddenHere } from './saves';

interface Props {
  cameras: HaItem[];
  here: HiddenHere;
  family: Family;
}

const AUDIENCES = [
  ['screenCameras', 'Kitchen screens'],
  ['kidCameras', 'Kids’ phones'],
] as const;

export function CamerasCard({ cameras, here, family: { choices, keyOf, keepFam } }: Props) {
  return (
    <Card>
      <H>Cameras</H>
      <P muted>
        Kitchen screens and kids’ phones show only the cameras picked for them (none at first). Grown-ups see
        them all, less any hidden here.
      </P>
      {cameras.map(({ id, name, available }) => (
        <Fragment key={id}>
          <P bold>
            📷 {name}
            {!available && ' (not available)'}
          </P>
          <ChipRow spoken={name}>
            <FlagChip label="This device" on={!here.hidden.includes(id)} onPress={() => here.toggle(id)} />
            {AUDIENCES.map(([list, label]) => (
              <FlagChip
                key={list}
                label={label}
                on={choices[list].includes(keyOf(id))}
                onPress={() => keepFam({ [list]: toggled(choices[list], keyOf(id)) })}
              />
            ))}
          </ChipRow>
        </Fragment>
      ))}
      {!cameras.length && <P muted>No cameras in Home Assistant.</P>}
    </Card>
  );
}
