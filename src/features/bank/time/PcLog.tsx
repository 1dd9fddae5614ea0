import { fmtTime } from '@/foundation/clock/familyTime';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { P } from '@/foundation/ui/text';
import { c, legible } from '@/foundation/ui/theme';
import { Section } from '@/foundation/ui/Section';
import { dotted, unbroken } from '@/foundation/words';
import { getPcLog } from './calls';
import { reasonsOf, runsToShow } from './clock';
import type { PcRun } from './records';

const JIGGLER = ' ⚠️ only keys/mouse in one app for an hour: a mouse jiggler?';

function lineOf(run: PcRun): string {
  const line = dotted(
    `${fmtTime(run.from)}–${fmtTime(run.to)}`,
    reasonsOf(run),
    run.app,
    run.active && unbroken(`${run.mins} min`),
  );
  return run.long ? line + JIGGLER : line;
}

/** What the family's PC app counted today. Nothing shows without a PC, or when the log can't be had. */
export function PcLog({ kidId }: { kidId: string }) {
  const { data: day } = useLoad(kidId, () => getPcLog(kidId));
  if (!day || (day.pcs.length === 0 && day.runs.length === 0)) return null;

  const pcs = day.pcs.map(({ name }) => name).join(', ') || 'no PC paired';
  const runs = runsToShow(day.runs);
  return (
    <Section title="💻 On the PC today" sub={`${day.inUseMins} minutes counted · ${pcs}`}>
      {day.apps.length > 0 && (
        <P muted>Apps: {dotted(...day.apps.map(({ name, mins }) => `${name} ${mins} min`))}</P>
      )}
      {runs.map((run, i) => (
        <P key={i} style={run.long && { color: legible(c.tomato) }}>
          {lineOf(run)}
        </P>
      ))}
      {runs.length === 0 && <P muted>Nothing yet today.</P>}
    </Section>
  );
}
