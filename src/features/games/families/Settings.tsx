import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Card } from '@/foundation/ui/layout';
import { Err, H, P } from '@/foundation/ui/text';
import { saveTurnGameSettings } from './calls';
import type { TurnGameSettings } from './records';

const LABELS = {
  nameShare: { on: '✓ Show our first names', off: 'Names hidden' },
  turnPush: { on: '✓ Tell grown-ups about every turn', off: 'Turn alerts only to the player' },
  remotePays: { on: '✓ Wins pay ore', off: 'Wins pay no ore' },
};

/** The grown-ups' three choices for games with other families. */
export function Settings({
  settings,
  onSaved,
}: {
  settings: TurnGameSettings;
  onSaved: () => Promise<void>;
}) {
  const { error, run } = useAction();

  function switchFor(name: keyof TurnGameSettings) {
    const on = settings[name];
    async function flip() {
      await saveTurnGameSettings({ [name]: !on });
      await onSaved();
    }
    return (
      <Btn
        label={LABELS[name][on ? 'on' : 'off']}
        on={on}
        rapid={false}
        onPress={() => run(flip)}
        style={{ alignSelf: 'flex-start' }}
      />
    );
  }

  return (
    <Card>
      <H>⚙ Games with other families</H>
      {switchFor('nameShare')}
      <P muted>
        {settings.nameShare
          ? 'Other families see our players’ first names.'
          : 'Other families see “Player from” and our family name instead.'}
      </P>
      {switchFor('turnPush')}
      {switchFor('remotePays')}
      <P muted>
        A win against another family always counts for the scores. Ore is off by default: the other family’s
        rules and players are out of your hands, so a grown-up decides whether those wins should pay like
        games at home.
      </P>
      <P muted>Kids playing each family, and games on or off per family: Admin → 👪 Connected families.</P>
      <Err msg={error} />
    </Card>
  );
}
