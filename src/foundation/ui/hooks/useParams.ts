import { useRoute } from 'expo-router';

/** The route's parameters as single texts. Anybody can type an address, so one given twice counts once. */
export function useParams<Name extends string>(): Partial<Record<Name, string>> {
  // `useLocalSearchParams` decodes them a second time, which breaks an address that has escapes of its own.
  const params: Record<string, unknown> = { ...useRoute().params };
  const entries = Object.entries(params).map(([name, value]) => [
    name,
    Array.isArray(value) ? value[0] : value,
  ]);
  return Object.fromEntries(entries.filter(([, value]) => typeof value === 'string'));
}
