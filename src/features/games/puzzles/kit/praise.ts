import { pickOne } from '@/foundation/random';

const PRAISE = ['Great job!', 'You did it!', 'Super!', 'Wow, well done!', 'Yes!', 'Awesome!'];

export const praise = () => pickOne(PRAISE);
