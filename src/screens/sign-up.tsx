import { useState } from 'react';
import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { Screen } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { EmailField, NewPasswordField } from '@/setup/entry/accountFields';
import { Column } from '@/setup/entry/Column';
import { safeNext } from '@/setup/entry/safeNext';
import type { SignupForm } from '@/setup/entry/signup/records';
import { TrapField } from '@/setup/entry/signup/TrapField';
import { useSignUp } from '@/setup/entry/signup/useSignUp';

const BLANK: SignupForm = { householdName: '', name: '', email: '', password: '', website: '' };

export default function SignUp() {
  useTheme();
  const next = safeNext(useParams<'next'>().next);
  const approving = next?.startsWith('/approve');
  const [form, setForm] = useState(BLANK);
  useUnsaved(form !== BLANK);
  const { submit, busy, error, gettingReady } = useSignUp(next);

  const bound = (key: keyof SignupForm) => ({
    value: form[key],
    onChangeText: (text: string) => setForm((before) => ({ ...before, [key]: text })),
  });

  return (
    <Screen title="Create a family">
      <Column>
        {approving && (
          <P>Make your family’s Hobri account. Then you come straight back to approve your frame.</P>
        )}
        <Field label="Family name" placeholder="e.g. The Riveras" {...bound('householdName')} />
        <Field
          label="Your name (what the family sees, like Alex or Dad)"
          placeholder="Alex"
          autoComplete="name"
          maxLength={40}
          {...bound('name')}
        />
        <EmailField {...bound('email')} />
        <NewPasswordField {...bound('password')} />
        <P muted>You’re the family’s first grown-up. Add the kids and pair your screens next.</P>
        <TrapField {...bound('website')} />
        <Err msg={error} />
        {gettingReady && <P muted>Getting ready…</P>}
        <Btn label="Create the family" kind="primary" busy={busy} onPress={() => submit(form)} />
        {approving && (
          <>
            <P muted>Already have a Hobri account?</P>
            <Btn
              label="Sign in instead"
              onPress={() => router.replace({ pathname: '/sign-in', params: { next } })}
            />
          </>
        )}
      </Column>
    </Screen>
  );
}
