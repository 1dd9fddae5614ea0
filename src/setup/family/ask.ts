import { confirm } from '@/foundation/ui/overlay/confirm';

export const ask = (question: string) => confirm({ title: question });
