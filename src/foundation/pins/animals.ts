/** The pictures of the digits 0 to 9. A picture PIN is an ordinary PIN that is shown as these. */
export const ANIMALS = ['🐶', '🐱', '🐰', '🦊', '🐻', '🐼', '🐸', '🐵', '🐷', '🦁'] as const;

export function asAnimals(pin: string): string {
  return [...pin].map((sign) => (/\d/.test(sign) ? ANIMALS[Number(sign)] : sign)).join(' ');
}
