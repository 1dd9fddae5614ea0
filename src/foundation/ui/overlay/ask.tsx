import { useEffect } from 'react';
import { usePathname } from 'expo-router';
import { create } from 'zustand';
import { t } from '@/foundation/language/t';
import { useSession } from '@/foundation/session/session';
import { Btn } from '../Btn';
import { EndRow } from '../layout';
import { P } from '../text';
import { useTheme } from '../theme';
import { Dialog } from './Dialog';

interface Options {
  message?: string;
  no?: string;
  /**
   * The yes button where it takes something away. Back, or a tap beside the dialog, then means no, while other
   * questions wait for a button.
   */
  danger?: string;
}

interface Question extends Options {
  title: string;
}

const useQuestion = create<(Question & { resolve: (yes: boolean) => void }) | null>(() => null);

function answer(yes: boolean): void {
  const open = useQuestion.getState();
  useQuestion.setState(null, true);
  open?.resolve(yes);
}

/** Asks a yes-or-no question. A newer question, leaving the screen, or a change of person answers it no. */
export function ask(title: string, options?: Options): Promise<boolean> {
  answer(false);
  return new Promise((resolve) => useQuestion.setState({ title, ...options, resolve }, true));
}

/** Draws the open question. Mounted once by the root layout. */
export function AskSheet() {
  useTheme();
  const question = useQuestion();
  const route = usePathname();
  const personId = useSession().me?.me?.id;
  useEffect(() => () => answer(false), [route, personId]);
  if (!question) return null;

  const { title, message, no = t('Cancel'), danger } = question;
  return (
    <Dialog
      role="alertdialog"
      title={title}
      backdropCloses
      onClose={danger ? () => answer(false) : undefined}
    >
      {!!message && <P muted>{message}</P>}
      <EndRow>
        <Btn label={no} onPress={() => answer(false)} />
        <Btn label={danger ?? t('Yes')} kind={danger ? 'danger' : 'primary'} onPress={() => answer(true)} />
      </EndRow>
    </Dialog>
  );
}
