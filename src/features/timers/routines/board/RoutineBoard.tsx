import { Text, View } from 'react-native';
import { personColor } from '@/foundation/ui/personColor';
import { Pill } from '@/foundation/ui/Pill';
import { Settling } from '@/foundation/ui/Settling';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { flipStep, goUpstairs, reportHere } from '../calls';
import type { RoutineNow, RoutineRun } from '../records';
import type { Act } from '../useRoutineNow';
import { boardLine, picksTheBook } from '../words';
import { Face } from './Face';
import { KidColumn } from './KidColumn';
import { StepButton } from './StepButton';
import { useAnnouncements } from './useAnnouncements';
import { WakeUp } from './WakeUp';
import { WearCard } from './WearCard';

interface Props {
  run: RoutineRun;
  now: RoutineNow;
  act: Act;
  ownPhone?: boolean;
}

export function RoutineBoard({ run, now, act, ownPhone }: Props) {
  useAnnouncements(run);
  const { state, kids, winner, tokens } = run;
  const evening = run.routine === 'evening';

  return (
    <>
      {!evening && state === 'up' && now.here.upstairs && (
        <WakeUp key={run.id} run={run} first={now.wakeSound} />
      )}
      <View>
        <H style={s.title}>{`${run.emoji} ${run.name}`}</H>
        <Text style={s.hint}>{boardLine(run)}</Text>
      </View>
      {!evening && now.wear && <WearCard wear={now.wear} />}
      <Settling movedBy={[state, String(kids.every((kid) => kid.here))]}>
        {state === 'down' && <Downstairs run={run} act={act} />}
        {evening && state === 'up' && <Arrivals run={run} now={now} act={act} />}
        {(state === 'up' || state === 'check' || state === 'done') && (
          <View style={s.grid}>
            {kids.map((kid) => (
              <KidColumn
                key={kid.id}
                run={run}
                kid={kid}
                act={act}
                locked={state !== 'up' || (evening && !kid.here)}
                ownPhone={ownPhone}
              />
            ))}
          </View>
        )}
      </Settling>
      {evening && state !== 'up' && !!winner && <Text style={s.news}>{bookLine(winner)}</Text>}
      {state === 'check' && <Text style={s.news}>✋ Waiting for Mom or Dad to check</Text>}
      {state === 'done' && Object.keys(tokens).length > 0 && (
        <Text style={s.news}>
          {`⭐ ${kids.map(({ id, name }) => `${name} ${tokens[id]?.tokens ?? 0}`).join(' · ')}`}
        </Text>
      )}
    </>
  );
}

const bookLine = (winner: string) => `📚 ${picksTheBook(winner)}!`;

function Downstairs({ run, act }: Pick<Props, 'run' | 'act'>) {
  return (
    <>
      <Text style={s.news}>Downstairs, all together:</Text>
      <View style={s.grid}>
        {run.team.map((step) => (
          <StepButton
            key={step.id}
            step={step}
            spoken={step.title}
            large
            onPress={() => act(() => flipStep(run.id, step))}
          />
        ))}
      </View>
      {run.team.every((step) => step.done) ? (
        <Pill
          label="⬆️ Go upstairs!"
          fontSize={30}
          minHeight={80}
          onPress={() => act(() => goUpstairs(run.id))}
          style={s.go}
          textStyle={s.goLabel}
        />
      ) : (
        <Text style={s.hint}>Tick them all, then everybody goes upstairs.</Text>
      )}
    </>
  );
}

function Arrivals({ run, now, act }: Props) {
  const missing = run.kids.filter((kid) => !kid.here);
  const hurry = missing.length > 0 ? '⬆️ Go upstairs! ' : '';
  const firstUp = run.firstUp ? ` (🥇 ${run.firstUp} was up first)` : '';

  return (
    <>
      <Text style={s.news}>
        {run.winner ? bookLine(run.winner) : `${hurry}Finish everything first to pick the book!${firstUp}`}
      </Text>
      {missing.length > 0 && !now.here.upstairs && (
        <Text style={s.hint}>Tap “I’m here!” on the upstairs screen.</Text>
      )}
      {missing.length > 0 && now.here.upstairs && (
        // It settles by itself, so that whoever is here already can go on ticking.
        <Settling movedBy={[missing.length]} style={s.grid}>
          {missing.map((kid) => (
            <Tap
              key={kid.id}
              label={`${kid.name}: I'm here`}
              onPress={() => act(() => reportHere(run.id, kid.id))}
              style={[s.arrival, { borderColor: personColor(kid) }]}
            >
              <Face kid={kid} size={90} />
              <View style={s.arrivalWords}>
                <Text style={s.news}>I’m here!</Text>
                <Text style={s.hint}>{kid.name}</Text>
              </View>
            </Tap>
          ))}
        </Settling>
      )}
    </>
  );
}

const s = themed(() => ({
  title: { fontSize: 34, fontWeight: '900', textAlign: 'center' },
  hint: { fontSize: 20, fontWeight: '700', color: c.muted, textAlign: 'center' },
  news: { fontSize: 24, fontWeight: '800', color: c.ink, textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 14 },
  go: { alignSelf: 'center', paddingHorizontal: 40, borderWidth: 0, backgroundColor: c.tomato },
  goLabel: { color: '#fff' },
  arrival: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    width: 280,
    padding: 14,
    borderRadius: 24,
    borderWidth: 4,
    backgroundColor: c.card,
  },
  arrivalWords: { flex: 1 },
}));
