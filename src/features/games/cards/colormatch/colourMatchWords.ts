import { capitalised, withArticle } from '@/foundation/words';
import { cardName, COL_INFO } from './colourCards';
import { top, type ColourMatchEvent, type ColourMatchState } from './colourMatchRules';

/** What happened in one move, in sentences. */
export function eventLine(events: readonly ColourMatchEvent[], names: readonly string[]): string {
  const has = (kind: ColourMatchEvent['k']) => events.some(({ k }) => k === kind);

  function sentence(event: ColourMatchEvent): string {
    if (event.k === 'wild') return `The colour is ${COL_INFO[event.col].name}.`;
    const name = capitalised(names[event.who] ?? '');
    switch (event.k) {
      case 'play':
        return `${name} played ${cardName(event.card)}.`;
      case 'skip':
        return `${name} misses a turn!`;
      case 'rev':
        return 'Turn around!';
      case 'plus2':
        return `${name} takes 2 cards!`;
      case 'draw':
        return has('plus2') ? '' : `${name} took a card.`;
      case 'pass':
        return has('draw') ? 'It doesn’t fit.' : `${name} kept it.`;
      case 'last':
        return `${name} has one card left!`;
      case 'win':
        return `${name} wins! 🎉`;
    }
  }

  return events.map(sentence).filter(Boolean).join(' ');
}

/** What is said when a card is tapped that can't be laid. */
export function misfitLine(state: ColourMatchState): string {
  if (state.drew) return 'Play the card you took, or tap Keep it.';
  const { kind, n } = top(state);
  const orNumber = kind === 'num' ? ` or ${withArticle(String(n))}` : '';
  return `That one doesn’t fit. Find a ${COL_INFO[state.col].name} card${orNumber}, or take a card.`;
}
