/** The cards of a grid as the rows of a long list. */
export function inRows<Card>(cards: Card[], columns: number, idOf: (card: Card) => string) {
  return cards.flatMap((card, place) =>
    place % columns === 0 ? { id: idOf(card), cards: cards.slice(place, place + columns) } : [],
  );
}
