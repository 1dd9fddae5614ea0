import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { CardDraft, GreetingCard } from './records';

export const useCards = () => useSwr<{ cards?: GreetingCard[] }>('/v1/cards');

/** Only a grown-up chooses the sender's name. */
export const sendCard = (draft: CardDraft, byGrownup: boolean) =>
  post('/v1/cards', { ...draft, from: byGrownup ? draft.from : undefined });

export const deleteCard = (id: string) => post(path`/v1/cards/${id}/delete`);
export const restoreCard = (id: string) => post(path`/v1/cards/${id}/restore`);

export const loadNextCard = async () => (await api<{ card?: GreetingCard | null }>('/v1/cards/next')).card;
export const markSeen = (id: string) => post(path`/v1/cards/${id}/seen`);
