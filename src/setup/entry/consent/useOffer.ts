import { useEffect, useState } from 'react';
import { useRoute } from 'expo-router';
import { messageOf } from '@/foundation/server/errors';
import { runsScript } from '@/foundation/ui/openUrl';
import { checkRequest, TRY_AGAIN } from './calls';
import { REQUEST_PARAMS, type AuthorizeRequest, type Offer } from './records';

export const UNACCEPTABLE = 'That app sent a request Hobri can’t accept.';

const NO_APP =
  'This page is opened by an app (like Claude) that wants to connect to your Hobri. Start from that app.';

/** What the request asks for, or why it can't go on. Empty until the server has judged it. */
interface Judgement {
  offer?: Offer;
  message?: string;
  backTo?: string;
}

/** A parameter given twice is left out, since either value could be the forged one. */
function requestIn(params: Partial<Record<string, unknown>>): AuthorizeRequest {
  const given = REQUEST_PARAMS.filter((name) => typeof params[name] === 'string');
  return Object.fromEntries(given.map((name) => [name, params[name]]));
}

async function judge(request: AuthorizeRequest): Promise<Judgement> {
  if (!request.client_id) return { message: NO_APP };
  try {
    const { show, redirectTo, ...offer } = await checkRequest(request);
    if (show) return { message: show };
    if (redirectTo) return { message: UNACCEPTABLE, backTo: runsScript(redirectTo) ? undefined : redirectTo };
    return offer.client ? { offer } : { message: TRY_AGAIN };
  } catch (error) {
    return { message: messageOf(error) };
  }
}

/** The authorization request that the page was opened with, and what the server makes of it. */
export function useOffer(): Judgement & { request: AuthorizeRequest } {
  const { params } = useRoute();
  const [request] = useState(() => requestIn({ ...params }));
  const [judgement, setJudgement] = useState<Judgement>({});
  useEffect(() => void judge(request).then(setJudgement), [request]);
  return { request, ...judgement };
}
