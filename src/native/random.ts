import { getRandomValues, randomUUID } from 'expo-crypto';
import type { Random } from './random.types';

export const uuid: Random['uuid'] = randomUUID;

export const randomBytes: Random['bytes'] = (count) => getRandomValues(new Uint8Array(count));
