import { useMoneyName } from '@/kits/money/names';
import { moneyWords } from './countdown';

/** The family's money: `heading` begins a line, `many` and `words` stand inside one. */
export function useMoney() {
  const money = useMoneyName();
  const words = moneyWords(money);
  return { heading: money.name, emoji: money.emoji, many: words.name, words };
}
