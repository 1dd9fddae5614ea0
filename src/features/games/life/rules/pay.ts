import { capitalised, withArticle } from '@/foundation/words';
import type { LifeCareer, LifeMonth, LifePay } from '../records';
import { pile, sayDollars, whole } from './money';

export function payShort(pay: LifeCareer['pay']): string | undefined {
  if (!pay) return undefined;
  if (pay.kind === 'basicPay') return `$${whole(pay.monthly)} a month to start`;
  if (pay.annualMedian != null) return `$${whole(pay.annualMedian)} a year`;
  return pay.hourlyMedian ? `$${pay.hourlyMedian.toFixed(2)} an hour` : 'BLS doesn’t publish this';
}

function several(toy: string): string {
  if (/(s|x|ch|sh)$/.test(toy)) return `${toy}es`;
  return /[^aeiou]y$/.test(toy) ? `${toy.slice(0, -1)}ies` : `${toy}s`;
}

const aWorker = (name: string) => capitalised(withArticle(name));

function sayInToys(name: string, { toys }: LifePay): string {
  if (!toys) return `${aWorker(name)} earns money every month.`;
  const toy = toys.toy.label.toLowerCase();
  const many = `${whole(toys.count)} ${toys.count === 1 ? toy : several(toy)}`;
  return `${aWorker(name)} earns enough in a month for about ${many}! But a home and food come first.`;
}

function sayInDollars(name: string, pay: LifePay): string {
  const monthly = `${whole(pay.monthly)} dollars a month`;
  const hourly = pay.hourlyMedian ? `${pay.hourlyMedian.toFixed(2)} dollars an hour` : '';
  if (pay.kind === 'basicPay') {
    const later = pay.later ? `, and about ${whole(pay.later.monthly)} dollars a few years later` : '';
    return `${aWorker(name)} starts with about ${monthly} of basic pay${later}. Most also get housing and food allowances, which aren’t counted here.`;
  }
  if (pay.annualMedian != null) {
    const orHourly = hourly && `, or ${hourly}`;
    return `${aWorker(name)} in the middle earns about ${whole(pay.annualMedian)} dollars a year, about ${monthly} before taxes${orHourly}.`;
  }
  const middle = hourly && ` In the middle, ${withArticle(name)} earns about ${hourly}.`;
  return `BLS doesn’t publish a yearly number for this job.${middle} The game uses about ${monthly}, an estimate.`;
}

/** What a job pays, in the terms that the age band understands. `name` is its title in lower case. */
export function sayPay(name: string, pay: LifeCareer['pay'], band: string): string {
  if (!pay) return `We don’t have pay numbers for ${name} here.`;
  if (band === '4-5') return sayInToys(name, pay);
  if (band !== '6-7') return sayInDollars(name, pay);
  const { count, each } = pay.coins;
  return `${aWorker(name)} earns about ${count} coins in a month. Each coin is ${each} dollars. That’s about ${whole(pay.monthly)} dollars before taxes.`;
}

export function sayMonth({ pay }: Pick<LifeMonth, 'pay'>, band: string): string {
  if (band === '6-7') return `Pay day! Your paycheck is about ${pile(pay.takeHome).count} coins. `;
  return `Pay day! You earned ${sayDollars(pay.gross)}. After taxes you take home about ${sayDollars(pay.takeHome)}. `;
}
