import { router } from 'expo-router';

export const go = (route: string): void => router.push(route);
