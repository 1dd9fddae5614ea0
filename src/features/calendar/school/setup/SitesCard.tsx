import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Row } from '@/foundation/ui/layout';
import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { unbroken } from '@/foundation/words';
import { DigitsField } from '../../kit/DigitsField';
import { MOST_SITES, type SchoolSite } from '../records';
import type { Keep } from './useSchoolSetup';

const EMPTY = { name: '', org: '', section: '' };
const isSiteNumber = (n: number) => Number.isSafeInteger(n) && n >= 1;

interface Props {
  sites: SchoolSite[];
  keep: Keep;
  onError: (message: string) => void;
}

export function SitesCard({ sites, keep, onError }: Props) {
  const { draft, change, field, clear } = useFields(EMPTY);

  async function addSite(): Promise<boolean> {
    const site = { name: draft.name.trim(), org: Number(draft.org), section: Number(draft.section) };
    if (!site.name || !isSiteNumber(site.org) || !isSiteNumber(site.section)) {
      onError('Give the school a name and both numbers.');
      return false;
    }
    const added = await keep({ sites: [...sites, site] }, `${site.name} added 🏫`);
    if (added) clear(draft);
    return added;
  }

  useUnsaved(!!(draft.name.trim() || draft.org || draft.section), addSite);

  return (
    <Section
      title="The kids’ schools (optional)"
      sub="A school’s own events (picture day, conferences, PTO). Most district school sites run on Apptegy: the school’s events page address has two numbers, the site (o/…) and the “School Events” section."
    >
      {sites.map(({ name, org, section }, position) => (
        <Row key={position} aria-label={name}>
          <P style={s.site}>
            {name} <P muted>{unbroken(`(${org} / ${section})`)}</P>
          </P>
          <Btn
            label="Remove"
            onPress={() => keep({ sites: sites.filter((_, i) => i !== position) }, `${name} removed`)}
          />
        </Row>
      ))}
      {sites.length < MOST_SITES && (
        <>
          <Field label="School name" placeholder="Oak Street Elementary" maxLength={40} {...field('name')} />
          <Row>
            <DigitsField
              label="Site number"
              placeholder="1234"
              value={draft.org}
              onChange={(org) => change({ org })}
            />
            <DigitsField
              label="Events section"
              placeholder="56789"
              value={draft.section}
              onChange={(section) => change({ section })}
            />
          </Row>
          <LoneBtn label="+ Add school" kind="primary" onPress={addSite} />
        </>
      )}
    </Section>
  );
}

const s = themed(() => ({ site: { flex: 1 } }));
