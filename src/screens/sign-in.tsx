import { useState } from 'react';
import { router } from 'expo-router';
import { useSession } from '@/foundation/session/session';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { startOver } from '@/foundation/ui/navigation';
import { Screen } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { Column } from '@/setup/entry/Column';
import { logIn } from '@/setup/entry/logIn';
import { safeNext } from '@/setup/entry/safeNext';

export default function SignIn() {
  useTheme();
  const next = safeNext(useParams<'next'>().next);
  const { reload } = useSession();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const { busy, error, run } = useAction();

  async function submit() {
    if (busy) return;
    await run(async () => {
      await logIn(email, password);
      await reload();
      startOver(next ?? '/home');
    });
  }

  return (
    <Screen title="Sign in">
      <Column>
        <Field
          label="Email"
          value={email}
          onChangeText={setEmail}
          autoCapitalize="none"
          inputMode="email"
          autoComplete="email"
          textContentType="username"
        />
        <Field
          label="Password"
          value={password}
          onChangeText={setPassword}
          secureTextEntry
          autoComplete="current-password"
          onSubmitEditing={submit}
        />
        <Err msg={error} />
        <Btn label="Sign in" kind="primary" busy={busy} onPress={submit} />
        {next?.startsWith('/approve') && (
          <>
            <P muted>New to Hobri?</P>
            <Btn
              label="Create a family"
              onPress={() => router.replace({ pathname: '/sign-up', params: { next } })}
            />
          </>
        )}
      </Column>
    </Screen>
  );
}
