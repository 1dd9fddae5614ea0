/** What the app has told Android's views to do, such as `['setTextAndSelection', 1, 'M', -1, -1]`. */
export const viewCommands: [name: string, ...values: unknown[]][] = [];

export default function recordCommands({ supportedCommands }: { supportedCommands: string[] }) {
  const recorder =
    (name: string) =>
    (_view: unknown, ...values: unknown[]) =>
      viewCommands.push([name, ...values]);
  return Object.fromEntries(supportedCommands.map((name) => [name, recorder(name)]));
}
