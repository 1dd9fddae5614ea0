import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { approveRoute } from './calls';

/** Sends a signed-out visitor off to sign in or sign up, and then back to approve this request. */
export function SignInFirst({ id }: { id: string }) {
  const params = { next: approveRoute(id) };
  return (
    <Card>
      <H>Join this frame to your family</H>
      <P>
        First sign in to Hobri, or make your family’s account if you’re new. Then you come right back here to
        approve the frame.
      </P>
      <Btn label="Sign in" kind="primary" onPress={() => router.push({ pathname: '/sign-in', params })} />
      <P muted>New to Hobri?</P>
      <Btn
        label="Create a family"
        kind="primary"
        onPress={() => router.push({ pathname: '/sign-up', params })}
      />
    </Card>
  );
}
