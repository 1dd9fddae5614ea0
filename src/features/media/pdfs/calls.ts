import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { PdfLink, PdfList } from './records';

export const usePdfs = () => useSwr<PdfList>('/v1/pdfs');

export const addPdf = (link: PdfLink) => post('/v1/pdfs', link);
export const deletePdf = (id: string) => post(path`/v1/pdfs/${id}/delete`);
export const restorePdf = (id: string) => post(path`/v1/pdfs/${id}/restore`);
