import { darkNow } from '@/foundation/ui/theme';

/** The background of whatever is done or switched on. */
export const greenGround = () => (darkNow() ? '#22382A' : '#E6F4EA');
