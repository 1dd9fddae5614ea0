import { post } from '@/foundation/server/api';

export const logOutAll = () => post('/v1/auth/logout-all');
