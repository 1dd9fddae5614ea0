import { useEffect } from 'react';
import { t } from '@/foundation/language/t';
import type { PinArea } from '@/foundation/server/errors';
import { Btn } from '@/foundation/ui/Btn';
import { Dialog } from '@/foundation/ui/overlay/Dialog';
import { Err, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { beginPicking, cancelKidPin, serveKidPinAsks, submitPin, useKidPin, type KidPinPage } from './kidPin';
import { PIN_CARD_WIDTH, PinPad } from './PinPad';

const REASONS: Partial<Record<PinArea, string>> = {
  money: 'to spend or save',
  chores: 'to tick off chores',
  games: 'for games and learning',
  all: 'to start',
  recipes: 'to change recipes',
};

const WORDS = {
  confirm: { heading: '{name}, type your PIN', line: 'Your PIN {reason}.' },
  nopin: { heading: '🔢 Set a PIN first', line: '{name} needs a PIN {reason}. Then only {name} can do it.' },
  pick: { heading: 'Now {name} picks a PIN', line: '4 to 6 numbers — or you type one for them.' },
  again: { heading: 'Type it again', line: 'The same PIN once more, so {name} remembers it.' },
};

const reasonOf = (page: KidPinPage) => t(('area' in page && REASONS[page.area]) || 'to do this');

/** Asks a kid for their PIN, or helps to set one. Mounted once, by the screen layer. */
export function KidPinAsk() {
  useTheme();
  const { page, error, busy } = useKidPin();
  useEffect(() => serveKidPinAsks(), []);
  if (!page || page.step === 'grown') return null;

  const { kid, step } = page;
  const values = { name: kid.name, reason: reasonOf(page) };
  const cancel = () => void cancelKidPin();
  return (
    <Dialog title={t(WORDS[step].heading, values)} layer="kidPin" maxWidth={PIN_CARD_WIDTH} onClose={cancel}>
      <P muted>{t(WORDS[step].line, values)}</P>
      {step === 'nopin' ? (
        <>
          <Err msg={error} />
          <Btn label={t('🔢 Set a PIN')} kind="primary" onPress={() => beginPicking(kid)} />
          <Btn label={t('Not now')} onPress={cancel} />
        </>
      ) : (
        <PinPad key={step} onSubmit={submitPin} onCancel={cancel} err={error} busy={busy} pics={kid.pics} />
      )}
    </Dialog>
  );
}
