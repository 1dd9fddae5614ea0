import { useSession } from '@/foundation/session/session';
import { Btn } from '@/foundation/ui/Btn';
import { askToLeave } from '@/foundation/ui/edit/askToLeave';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Card, Row } from '@/foundation/ui/layout';
import { ListRow } from '@/foundation/ui/ListRow';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Screen } from '@/foundation/ui/Screen';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { dotted } from '@/foundation/words';
import { loadSupportFamilies } from './calls';
import { useHelpFamily } from './go';
import { StaffScreen } from './StaffScreen';
import { shortTime } from './times';

const USUAL_HOURS = 2;

export function HelpingNow({ title, family }: { title: string; family: string }) {
  const { endSupport } = useSession();
  const finish = async () => (await askToLeave()) && endSupport();
  return (
    <Screen title={title}>
      <Card>
        <P>{`You’re helping ${family} right now.`}</P>
        <Row>
          <Btn label="Done helping" kind="primary" onPress={finish} />
        </Row>
      </Card>
    </Screen>
  );
}

export function SupportList({ title }: { title: string }) {
  const page = useLoad('support families', loadSupportFamilies);
  const help = useHelpFamily(page);
  const { families, hours = USUAL_HOURS } = page.data ?? {};
  return (
    <StaffScreen title={title} now="help" page={page}>
      <Section
        title="🤝 Families I can help"
        sub={`Only families that switched on “Request Admin Help” in their Admin. Opening one lets you act as a grown-up there for ${hours} hours. You can’t move their money or do phone-only things. Every change shows in their activity log as you (helping), and they can end it at once by switching it off.`}
      >
        {!families && <NotLoaded quiet error={page.error} />}
        {families?.length === 0 && <P>No family has it switched on right now.</P>}
        {families?.map(({ id, name, by, since }) => (
          <ListRow
            key={id}
            label={name}
            buttons={<Btn label="Help this family" kind="primary" onPress={() => help(id)} />}
          >
            <P bold style={s.name}>
              {name}
            </P>
            <P muted>{dotted(by ? `On by ${by}` : 'On', !!since && shortTime(since))}</P>
          </ListRow>
        ))}
      </Section>
    </StaffScreen>
  );
}

const s = themed(() => ({ name: { fontSize: 18, lineHeight: 24 } }));
