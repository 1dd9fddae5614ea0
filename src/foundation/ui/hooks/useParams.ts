import { useLocalSearchParams } from 'expo-router';

/** The route's parameters as single texts. Anybody can type an address, so one given twice counts once. */
export function useParams<Name extends string>(): Partial<Record<Name, string>> {
  const entries = Object.entries(useLocalSearchParams()).map(([name, value]) => [
    name,
    Array.isArray(value) ? value[0] : value,
  ]);
  return Object.fromEntries(entries) as Partial<Record<Name, string>>;
}
