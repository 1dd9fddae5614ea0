import { baseGet, basePost, post, uploadFileAsScreen } from '@/foundation/server/api';
import { query } from '@/foundation/server/path';
import type { CheckAnswer, ImportAnswer, PlannedFile } from './records';

export type ImportServer = typeof importServer;

/** A grown-up starts an import. All the rest is the frame's own business, whoever has the turn. */
export const importServer = {
  info: () => baseGet<ImportAnswer>('/v1/photos/import'),
  start: () => post<ImportAnswer>('/v1/photos/import/start'),
  check: (md5s: string[]) => basePost<CheckAnswer>('/v1/photos/import/check', { md5s }),
  upload: ({ uri, takenAt }: PlannedFile) =>
    uploadFileAsScreen<{ dup?: boolean }>(`/v1/photos/import/upload${query({ takenAt })}`, uri),
  close: (how: { finished?: true }) => basePost('/v1/photos/import/close', how),
};
