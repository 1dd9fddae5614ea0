import { toggled } from '@/foundation/toggled';
import { Chip } from '@/foundation/ui/Chip';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import type { SchoolChoices, SchoolDistrict } from '../records';
import type { Keep } from './useSchoolSetup';

interface Props {
  districts: SchoolDistrict[];
  choices: SchoolChoices;
  keep: Keep;
}

export function DistrictCard({ districts, choices: { district, menus, enabled }, keep }: Props) {
  const chosen = districts.find(({ key }) => key === district);
  return (
    <Section title="School district">
      <Row>
        {districts.map(({ key, name }) => (
          <Chip
            key={key}
            label={name}
            on={key === district}
            onPress={() =>
              key !== district && keep({ district: key, menus: [] }, 'Saved. Now pick its menus 🏫')
            }
          />
        ))}
      </Row>
      <P muted>
        More districts can be added on request. Only the district’s own public calendar and menus are read.
      </P>
      {chosen && (
        <ChipRow label="Menus to read">
          {chosen.menus.map(({ key, label }) => (
            <Chip
              key={key}
              label={menus.includes(key) ? `✓ ${label}` : label}
              on={menus.includes(key)}
              onPress={() => keep({ menus: toggled(menus, key) })}
            />
          ))}
        </ChipRow>
      )}
      <Row>
        <Chip
          label={enabled ? '✓ Update every morning' : 'Updates are off'}
          on={enabled}
          onPress={() =>
            keep({ enabled: !enabled }, enabled ? 'Updates are off' : 'Updates every morning 🏫')
          }
        />
      </Row>
    </Section>
  );
}
