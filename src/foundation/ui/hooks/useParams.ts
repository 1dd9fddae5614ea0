import { useRoute } from 'expo-router';

/** The route's parameters as single texts. Anybody can type an address, so one given twice counts once. */
export function useParams<Name extends string>(): Partial<Record<Name, string>> {
  // `useLocalSearchParams` decodes them a second time, which breaks an address that has escapes of its own.
  const params: Record<string, unknown> = { ...useRoute().params };
  const single = Object.entries(params).map(([name, value]) => [name, textOf(value)]);
  return Object.fromEntries(single.filter(([, value]) => value !== undefined));
}

/** An id that the server sends as a number stays one until the page is loaded from its address. */
function textOf(value: unknown): string | undefined {
  const one: unknown = Array.isArray(value) ? value[0] : value;
  return typeof one === 'string' || typeof one === 'number' ? String(one) : undefined;
}
