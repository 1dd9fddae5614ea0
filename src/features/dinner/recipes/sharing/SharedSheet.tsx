import { useAction } from '@/foundation/ui/hooks/useAction';
import { P } from '@/foundation/ui/text';
import { dotted, unbroken } from '@/foundation/words';
import { Muted, SectionTitle } from '../../kit/blocks';
import { DBtn } from '../../kit/buttons';
import { useGrown } from '../../kit/grown';
import { onOurServer } from '../../kit/pictures';
import { Sheet, SheetHead } from '../../kit/Sheet';
import { WidePicture } from '../../kit/Thumb';
import { orToast, toast } from '../../kit/toast';
import { NumberedStep } from '../detail/method';
import type { SharedRecipe } from '../records';
import { SideBySide } from '../SideBySide';
import { answerShare } from './calls';

interface Props {
  share: SharedRecipe;
  close: () => void;
  done: (saved: boolean) => void;
}

export function SharedSheet({ share, close, done }: Props) {
  const grown = useGrown();
  const { title, from, image, time, servings, tags, ingredients, steps, notes } = share;
  const { busy, run } = useAction();

  async function send(save: boolean) {
    await answerShare(share.id, save ? 'save' : 'decline');
    toast(save ? `Saved ${title} to our recipes` : 'OK, not saved');
    done(save);
  }
  const answer = (save: boolean) => run(() => orToast(() => send(save)));

  const footer = grown && (
    <>
      <DBtn grown grow kind="green" label="Save to our recipes" busy={busy} onPress={() => answer(true)} />
      <DBtn grown label="No thanks" disabled={busy} onPress={() => answer(false)} />
    </>
  );
  return (
    <Sheet onClose={close} footer={footer}>
      <SheetHead title={title} onClose={close} />
      <Muted>
        {dotted(`📥 From ${from}`, time, servings && unbroken(`Serves ${servings}`), tags.join(', '))}
      </Muted>
      {!!image && <WidePicture image={onOurServer(image)} height={240} />}
      {!grown && <Muted small>A grown-up can save it to your recipes.</Muted>}
      <SideBySide>
        {ingredients.length > 0 && (
          <>
            <SectionTitle>Ingredients</SectionTitle>
            <P>{ingredients.map((line) => `• ${line}`).join('\n')}</P>
          </>
        )}
        {steps.length > 0 && (
          <>
            <SectionTitle>Steps</SectionTitle>
            {steps.map((text, step) => (
              <NumberedStep key={step} step={step} text={text} />
            ))}
          </>
        )}
      </SideBySide>
      {!!notes && (
        <>
          <SectionTitle>Notes</SectionTitle>
          <P>{notes}</P>
        </>
      )}
    </Sheet>
  );
}
