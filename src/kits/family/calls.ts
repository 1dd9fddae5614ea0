import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';

export const rename = (id: string, name: string) => post(path`/v1/people/${id}/name`, { name });

export const setShareName = (id: string, shareName: string | null) =>
  post<{ shareName?: string | null }>(path`/v1/people/${id}/share-name`, { shareName });
