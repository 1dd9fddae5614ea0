import type { ReactNode } from 'react';
import type { Loaded } from '@/foundation/ui/hooks/useLoad';
import { Screen } from '@/foundation/ui/Screen';
import { Notice } from '../kit/Notice';
import { Refusal } from '../kit/Refusal';
import { StaffBar, type StaffBarProps } from './StaffBar';

interface Props extends StaffBarProps {
  title: string;
  page: Pick<Loaded<unknown>, 'error' | 'note' | 'busy' | 'setError' | 'reload'>;
  children: ReactNode;
}

/** The frame of every staff screen. Unless told otherwise, Refresh clears the error and loads again. */
export function StaffScreen({ title, page, children, ...bar }: Props) {
  function refresh() {
    page.setError('');
    return page.reload();
  }

  const top = (
    <>
      <StaffBar onRefresh={refresh} {...bar} />
      <Notice {...page} />
    </>
  );
  return (
    <Screen title={title} top={top}>
      {children}
    </Screen>
  );
}

export function StaffOnly() {
  return <Refusal title="Hobri staff" text="This is for Hobri staff only, on their own sign-in." />;
}
