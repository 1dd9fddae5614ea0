import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { Answer, AnswerResult, LearnRound, NextReply, RaceBestRow } from './records';

export const quizServer = {
  openRound: (round: LearnRound) => post<{ roundId: string }>('/v1/games/learn/rounds', round),
  next: (roundId: string) => post<NextReply>(path`/v1/games/learn/rounds/${roundId}/next`),
  answer: (questionId: string, answer: Answer & { clientMs: number }) =>
    post<AnswerResult>(path`/v1/games/learn/questions/${questionId}/answer`, answer),
};

export const loadRaceBests = () => api<{ best: RaceBestRow[] }>('/v1/games/learn/best/factrace');
