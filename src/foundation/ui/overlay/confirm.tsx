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
import type { Layer } from './layers';

interface Question {
  title: string;
  message?: string;
  yes?: string;
  no?: string;
  destructive?: boolean;
  /** Whether Back and a tap beside the dialog answer no. */
  dismissable?: boolean;
  /** For a question asked from an overlay that lies above the usual layer. */
  layer?: Layer;
}

const useQuestion = create<(Question & { resolve: (yes: boolean) => void }) | null>(() => null);

function answer(yes: boolean): void {
  const open = useQuestion.getState();
  useQuestion.setState(null, true);
  open?.resolve(yes);
}

/** Asks a yes-or-no question. A newer question, leaving the screen, or a change of person answers it no. */
export function confirm(question: Question): Promise<boolean> {
  answer(false);
  return new Promise((resolve) => useQuestion.setState({ ...question, resolve }, true));
}

/** Draws the open question. Mounted once by the root layout. */
export function ConfirmHost() {
  useTheme();
  const question = useQuestion();
  const route = usePathname();
  const personId = useSession().me?.me?.id;
  useEffect(() => () => answer(false), [route, personId]);
  if (!question) return null;

  const {
    title,
    message,
    yes = t('Yes'),
    no = t('Cancel'),
    destructive,
    dismissable = true,
    layer = 'confirm',
  } = question;
  return (
    <Dialog
      role="alertdialog"
      title={title}
      layer={layer}
      backdropCloses
      onClose={dismissable ? () => answer(false) : undefined}
    >
      {!!message && <P muted>{message}</P>}
      <EndRow>
        <Btn label={no} onPress={() => answer(false)} />
        <Btn label={yes} kind={destructive ? 'danger' : 'primary'} onPress={() => answer(true)} />
      </EndRow>
    </Dialog>
  );
}
