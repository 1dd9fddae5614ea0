import { useEffect, useState } from 'react';
import { Redirect } from 'expo-router';
import { clearWaiting, loadWaiting, type PairingWait } from '@/foundation/session/pairingWait';
import { useSession } from '@/foundation/session/session';
import { Loading } from '@/foundation/ui/layout';
import { ToHome } from '@/foundation/ui/ToHome';

/** Sends the device on: home when signed in, back to pairing when it is a waiting frame, else to the welcome. */
export default function Start() {
  const { me, loading } = useSession();
  const [wait, setWait] = useState<PairingWait | null>();
  const signedIn = !!me;

  useEffect(() => void loadWaiting().then(setWait), []);
  useEffect(() => {
    if (signedIn && wait?.frame) void clearWaiting();
  }, [signedIn, wait]);

  if (signedIn) return <ToHome />;
  if (loading || wait === undefined) return <Loading />;
  if (wait?.frame)
    return <Redirect href={{ pathname: '/pair', params: { name: wait.name || 'Kitchen screen' } }} />;
  return <Redirect href="/welcome" />;
}
