import { useEffect, useState } from 'react';
import { WhoChips } from '@/foundation/pins/WhoChips';
import { PIN_CARD_WIDTH, PinPad } from '@/foundation/pins/PinPad';
import { isGrownupWithPin, loadPeople } from '@/foundation/session/people';
import type { Person } from '@/foundation/session/records';
import { useSession } from '@/foundation/session/session';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Dialog } from '@/foundation/ui/overlay/Dialog';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { DBtn } from '../../kit/buttons';
import { giveRecipePin } from './calls';
import { offerRecipePinAsker } from './recipeChange';

const WHY =
  'Changing a recipe needs a grown-up PIN. Then you can change recipes for 5 minutes without typing it again.';

interface Ask {
  /** Counts the requests, so that each one gets a fresh prompt. */
  serial: number;
  text: string;
  answer: (yes: boolean) => void;
}

/** Takes a grown-up's PIN for `recipeChange`, above any open sheet. */
export function RecipePinAsk() {
  const personId = useSession().me?.me?.id;
  const focused = useFocused();
  const [ask, setAsk] = useState<Ask | null>(null);

  useEffect(() => {
    // Under another screen nobody would see the prompt.
    if (!focused) return;
    let pending: Ask | undefined;

    const withdraw = offerRecipePinAsker(
      ({ anyPin }, message) =>
        new Promise((resolve) => {
          pending?.answer(false);
          const next: Ask = {
            serial: (pending?.serial ?? 0) + 1,
            text: anyPin === false ? message : WHY,
            answer(yes) {
              setAsk((shown) => (shown === next ? null : shown));
              resolve(yes);
            },
          };
          pending = next;
          setAsk(next);
        }),
    );
    return () => {
      withdraw();
      pending?.answer(false);
    };
  }, [focused, personId]);

  return ask && <Prompt key={ask.serial} ask={ask} personId={personId} />;
}

const loadPinHolders = async () => (await loadPeople()).filter(isGrownupWithPin);

function Prompt({ ask, personId }: { ask: Ask; personId?: string }) {
  const { data: grownups, error: loadError } = useLoad('recipe-pin-holders', loadPinHolders, { once: true });
  const [picked, setPicked] = useState<Person | 'nobody'>();
  const { busy, error, setError, run } = useAction();

  const likely = grownups?.length === 1 ? grownups[0] : grownups?.find(({ id }) => id === personId);
  const chosen = picked === 'nobody' ? undefined : (picked ?? likely);
  const cancel = () => ask.answer(false);

  async function submit({ id }: Person, pin: string) {
    if (await run(() => giveRecipePin(id, pin))) ask.answer(true);
  }

  function chooseAgain() {
    setPicked('nobody');
    setError('');
  }

  const title = chosen ? `🔑 ${chosen.name}, type your PIN` : '🔑 Grown-up PIN';
  return (
    <Dialog title={title} role="alertdialog" maxWidth={PIN_CARD_WIDTH} onClose={cancel}>
      <P muted>{ask.text}</P>
      {chosen ? (
        <>
          <PinPad onSubmit={(pin) => submit(chosen, pin)} onCancel={cancel} err={error} busy={busy} />
          {grownups?.length !== 1 && (
            <Tap onPress={chooseAgain} hitSlop={10}>
              <P style={s.link}>Someone else</P>
            </Tap>
          )}
        </>
      ) : (
        <>
          {!grownups && <NotLoaded error={loadError} />}
          {grownups?.length === 0 && <P>No grown-up has a PIN yet: Admin → My grown-up PIN.</P>}
          {!!grownups?.length && <WhoChips people={grownups} onChoose={setPicked} />}
          <DBtn label="Cancel" onPress={cancel} />
        </>
      )}
    </Dialog>
  );
}

const s = themed(() => ({
  link: { fontWeight: '700', textAlign: 'center', textDecorationLine: 'underline', color: legible(c.sky) },
}));
