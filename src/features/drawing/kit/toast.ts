import { toastFor } from '@/foundation/ui/overlay/toast';

export const toast = toastFor(3000);
