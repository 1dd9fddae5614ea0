import { Btn } from '@/foundation/ui/Btn';
import type { Run } from '@/foundation/ui/hooks/useAction';
import { ListRow } from '@/foundation/ui/ListRow';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { disconnectApp, redoChange, undoChange } from './calls';
import { appLine, appUseLine, changeLine } from './lines';
import type { ConnectorApp, ConnectorChange } from './records';

export function ClaudeCard({ mcpUrl }: { mcpUrl?: string }) {
  return (
    <Section title="Use Hobri from Claude">
      <P>
        Ask your own Claude things like “add tacos to Thursday” or “put milk on the list”. In Claude, go to
        Settings → Connectors → Add custom connector, name it Hobri and paste this address:
      </P>
      <P bold selectable style={s.address}>
        {mcpUrl ?? '…'}
      </P>
      <P muted>
        Claude then opens a Hobri page, where a grown-up signs in and taps Allow. It can use recipes, the
        dinner plan, the shopping list, lists, notes, the calendar, chores, home care and kitchen-screen
        timers. It can never reach the bank or rewards.
      </P>
    </Section>
  );
}

export function AppsCard({ apps, act }: { apps?: ConnectorApp[]; act: Run }) {
  const disconnect = ({ id, name }: ConnectorApp) => act(() => disconnectApp(id), `${name} is disconnected.`);
  return (
    <Section title="Connected apps">
      {apps?.length === 0 && <P muted>Nothing connected.</P>}
      {apps?.map((app) => (
        <ListRow
          key={app.id}
          label={app.name}
          buttons={<Btn label="Disconnect" kind="danger" onPress={() => disconnect(app)} />}
        >
          <P bold>{appLine(app)}</P>
          <P muted>{appUseLine(app)}</P>
        </ListRow>
      ))}
      <P muted>“Sign out everywhere” in Admin disconnects your apps too.</P>
    </Section>
  );
}

export function ChangesCard({ changes, act }: { changes?: ConnectorChange[]; act: Run }) {
  return (
    <Section title="Changes by Claude and Ask Hobri">
      {changes?.length === 0 && <P muted>No changes yet.</P>}
      {changes?.map((change) => (
        <Change key={change.id} change={change} act={act} />
      ))}
    </Section>
  );
}

function Change({ change, act }: { change: ConnectorChange; act: Run }) {
  const { id, summary, state, can_undo } = change;
  const undone = state === 'undone';
  const flip = () =>
    undone ? act(() => redoChange(id), 'Done again.') : act(() => undoChange(id), 'Undone.');
  const button = can_undo && <Btn label={undone ? 'Redo' : 'Undo'} onPress={flip} />;
  return (
    <ListRow label={summary} buttons={button}>
      <P bold muted={undone} style={undone && s.struck}>
        {summary}
      </P>
      <P muted>{changeLine(change)}</P>
    </ListRow>
  );
}

const s = themed(() => ({
  address: { fontSize: 20, lineHeight: 26 },
  struck: { textDecorationLine: 'line-through' },
}));
