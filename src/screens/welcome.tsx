import { router } from 'expo-router';
import { OthersStillIn } from '@/features/admin/personal/OthersStillIn';
import { useSession } from '@/foundation/session/session';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Loading } from '@/foundation/ui/layout';
import { Screen } from '@/foundation/ui/Screen';
import { H, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { ToHome } from '@/foundation/ui/ToHome';
import { Column } from '@/setup/entry/Column';

export default function Welcome() {
  useTheme();
  const { me, loading } = useSession();
  if (loading) return <Loading />;
  if (me) return <ToHome />;
  return (
    <Screen title="Hobri" back={false}>
      <Column>
        <OthersStillIn />
        <Card>
          <H>Your family’s home, in one place</H>
          <P muted>
            Chores, the kids’ bank, lists, the calendar, home care and more, on the kitchen screen, your phone
            and the web.
          </P>
        </Card>
        <Btn label="Sign in" kind="primary" onPress={() => router.push('/sign-in')} />
        <Btn label="Create a family" onPress={() => router.push('/sign-up')} />
        <Btn label="Set up this screen or a kid’s phone" onPress={() => router.push('/pair')} />
        <Btn label="I have an invite (my own account)" onPress={() => router.push('/invite')} />
        <Btn label="🔧 Set up a frame for someone" onPress={() => router.push('/family/frame-setup')} />
      </Column>
    </Screen>
  );
}
