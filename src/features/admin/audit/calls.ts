import { api } from '@/foundation/server/api';
import { query } from '@/foundation/server/path';
import type { Page, PageMark } from '../kit/usePages';
import type { AuditRow } from './records';

export const loadActivity = (before?: PageMark) => api<Page<AuditRow>>(`/v1/admin/audit${query({ before })}`);
