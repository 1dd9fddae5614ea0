import { cutText } from '@/foundation/cutText';
import type { AssistantMessage, AssistantStatus, AssistantTurn } from '../records';

export const LONGEST_TEXT = 4000;
const TURNS_SENT = 20;

/** The latest turns of the conversation, cut to length, which are sent along with a question. */
export function messagesOf(turns: AssistantTurn[]): AssistantMessage[] {
  return turns.slice(-TURNS_SENT).map(({ role, text }) => ({ role, text: cutText(text, LONGEST_TEXT) }));
}

export function withUndone(turns: AssistantTurn[], id: string): AssistantTurn[] {
  return turns.map((turn) => ({
    ...turn,
    changes: turn.changes?.map((change) => (change.id === id ? { ...change, undone: true } : change)),
  }));
}

export function introduction({ kidMode, provider }: AssistantStatus): string {
  return kidMode
    ? `Ask a question! ${provider} answers. It can look things up, like what’s for dinner, but it can’t change anything.`
    : 'Ask anything about the family’s Hobri, or ask for a change (“put milk on the list”, “tacos on Thursday”). Every change shows here with Undo.';
}

export function privacyNote({ company, provider, keepHistory, kidMode }: AssistantStatus): string {
  const sent = `🔒 Your questions, and the family’s information Ask Hobri looks up to answer them, are sent to ${company} (${provider}).`;
  return keepHistory && !kidMode
    ? `${sent} This family keeps a history of questions; grown-ups can see and delete it.`
    : sent;
}
