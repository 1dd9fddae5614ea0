import type { Loaded } from '@/foundation/ui/hooks/useLoad';
import { Card } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { AcceptCard } from './AcceptCard';
import { useMyName } from './CallMe';
import type { ConnectionsPage } from './calls';
import { FamilyCard } from './FamilyCard';
import { InviteCard } from './InviteCard';

interface Props extends Pick<Loaded<ConnectionsPage>, 'busy' | 'write' | 'edit' | 'setNote'> {
  page: ConnectionsPage;
  linkedCode: string;
}

export function ConnectionCards({ page, linkedCode, busy, write, edit, setNote }: Props) {
  const myName = useMyName();
  const { families } = page.links;
  return (
    <>
      <P>
        Pick what each family sees on its card: birthdays, photo albums, calendar events, games and recipes.
        Nothing else is shared.
      </P>
      <P muted>
        Connect with relatives who have their own Hobri family. Once connected, you see each other’s birthdays
        and can play games together (you can switch either off). Each of you picks which photo albums the
        other may see. Either of you can disconnect at any time.
      </P>
      {families.map((family) => (
        <FamilyCard key={family.id} family={family} page={page} busy={busy} write={write} edit={edit} />
      ))}
      {families.length === 0 && (
        <Card>
          <P muted>No connected families yet.</P>
        </Card>
      )}
      <InviteCard page={page} myName={myName} busy={busy} write={write} setNote={setNote} />
      <AcceptCard linkedCode={linkedCode} albums={page.albums} myName={myName} busy={busy} write={write} />
    </>
  );
}
