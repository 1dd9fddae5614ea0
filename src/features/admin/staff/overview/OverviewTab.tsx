import { Text, View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { dotted, plural } from '@/foundation/words';
import { ago } from '../../kit/ago';
import type { StaffOverview } from '../records';
import { fullTime } from '../times';

const COUNTS = [
  ['families', 'Families'],
  ['people', 'People'],
  ['devices', 'Devices'],
  ['activeWeek', 'Active this week'],
] as const;

export function OverviewTab({ counts, health: { api, dbMB, backup }, versions }: StaffOverview) {
  return (
    <>
      <Section title="📊 Counts">
        <Row style={s.boxes}>
          {COUNTS.map(([key, label]) => (
            <View key={key} style={s.box}>
              <Text style={s.count}>{counts[key]}</Text>
              <P muted style={s.label}>
                {label}
              </P>
            </View>
          ))}
        </Row>
      </Section>
      <Section title="🩺 Server">
        <P>{dotted(api ? '✅ API answering' : '❌ API trouble', `Database ${dbMB} MB`)}</P>
        <P>
          {backup
            ? `💾 Newest backup ${ago(backup.at)} (${fullTime(backup.at)}), ${backup.count} kept`
            : '💾 Backups: the API can’t see the backups folder here.'}
        </P>
      </Section>
      <Section title="📱 App versions in use" sub="Devices seen in the last 30 days.">
        {versions.length === 0 && <P>No device has named its version yet.</P>}
        {versions.map(({ version, devices, families }) => (
          <P
            key={version}
          >{`${version} · ${plural(devices, 'device')} in ${plural(families, 'family', 'families')}`}</P>
        ))}
      </Section>
    </>
  );
}

const s = themed(() => ({
  boxes: { alignItems: 'stretch' },
  box: {
    flexGrow: 1,
    flexBasis: 140,
    alignItems: 'center',
    padding: 12,
    borderRadius: 14,
    backgroundColor: c.cream,
  },
  count: { fontSize: 34, fontWeight: '800', color: c.ink },
  label: { textAlign: 'center' },
}));
