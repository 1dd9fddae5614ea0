import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { postMove } from '@/kits/games/calls';
import type { AnswerResult, LearnRound, NextReply, RaceBestRow, SentAnswer } from './records';

export const quizServer = {
  openRound: (round: LearnRound) => postMove<{ roundId: string }>('/v1/games/learn/rounds', round),
  next: (roundId: string) => postMove<NextReply>(path`/v1/games/learn/rounds/${roundId}/next`),
  answer: (questionId: string, answer: SentAnswer) =>
    postMove<AnswerResult>(path`/v1/games/learn/questions/${questionId}/answer`, answer),
};

export const loadRaceBests = () => api<{ best: RaceBestRow[] }>('/v1/games/learn/best/factrace');
