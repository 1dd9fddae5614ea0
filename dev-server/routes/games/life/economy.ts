import type { LifeHomeNumbers } from '@/features/games/life/family/records';
import type { Difficulty, LifeBill, LifePay, Living } from '@/features/games/life/records';
import { pile } from '@/features/games/life/rules/money';
import { clamp } from '@/foundation/clamp';
import { plural } from '@/foundation/words';
import type { Job } from './content/careers';
import { madeUp, type Town } from './content/things';

const HOURS_A_YEAR = 2080;
/** Those who are paid only by the hour seldom have full weeks. */
const PART_TIME_HOURS_A_MONTH = 90;
const TOY = { label: 'Teddy bear', emoji: '🧸' };
const TOY_PRICE = 25;
/** What a month pays in a job that has no pay numbers. */
const FALLBACK_MONTHLY = 2800;

/** How bills and surprises grow with the difficulty. */
export const HARDNESS: Record<Difficulty, number> = { easy: 0.85, normal: 1, hard: 1.2 };

function figuresOf({ wages }: Job, town: Town) {
  if (!wages) return undefined;
  const here = (monthly: number) => Math.round(monthly * town.wages);
  if ('basic' in wages)
    return { kind: 'basicPay', monthly: here(wages.basic), later: { monthly: here(wages.later) } };
  if ('guess' in wages)
    return { monthly: here(wages.guess), estimate: 'A guess, since the work comes and goes.' };
  if ('hourlyOnly' in wages) {
    const hourlyMedian = wages.hourlyOnly * town.wages;
    const estimate = `Counted as ${PART_TIME_HOURS_A_MONTH} hours a month.`;
    return { monthly: Math.round(hourlyMedian * PART_TIME_HOURS_A_MONTH), hourlyMedian, estimate };
  }
  const hourlyDerived = 'yearly' in wages;
  const annualMedian = Math.round((hourlyDerived ? wages.yearly : wages.hourly * HOURS_A_YEAR) * town.wages);
  return {
    monthly: Math.round(annualMedian / 12),
    annualMedian,
    hourlyMedian: annualMedian / HOURS_A_YEAR,
    hourlyDerived,
  };
}

export function payOf(job: Job, town: Town): LifePay | undefined {
  const figures = figuresOf(job, town);
  if (!figures) return undefined;
  const toys = { toy: TOY, count: Math.round(figures.monthly / TOY_PRICE) };
  const source = madeUp('wages', town.name);
  return { kind: 'wage', annualMedian: null, ...figures, coins: pile(figures.monthly), toys, source };
}

/** A month's pay slip in whole dollars, under made-up tax rules. */
export function paySlip(job: Job, town: Town) {
  const pay = payOf(job, town);
  const gross = pay?.monthly ?? Math.round(FALLBACK_MONTHLY * town.wages);
  const above = (amount: number) => Math.max(0, gross - amount);
  const taxes = {
    federal: Math.round(0.1 * above(1200) + 0.1 * above(5000)),
    state: Math.round(0.05 * gross),
    fica: Math.round(0.075 * gross),
  };
  const wage = pay
    ? { source: pay.source, estimate: pay.estimate }
    : {
        source: { name: 'game estimate' },
        estimate: 'There are no pay numbers for this job, so the game guesses.',
      };
  return { gross, taxes, takeHome: gross - taxes.federal - taxes.state - taxes.fica, wage };
}

/** Jobs differ only a little in coins, so that a small child is happy with any of them. */
export const coinsADay = (job: Job, town: Town): number =>
  clamp(Math.round(paySlip(job, town).gross / 1200), 3, 6);

export function homeNumbers(town: Town) {
  const price = Math.round(150_000 * town.prices);
  const [downPct, ratePct, years] = [5, 6, 30];
  const down = Math.round((price * downPct) / 100);
  const rate = ratePct / 100 / 12;
  const mortgage = Math.round(((price - down) * rate) / (1 - (1 + rate) ** (-12 * years)));
  const [tax, insurance, upkeep] = [Math.round(price / 1200), 70, 60];
  return {
    price,
    downPct,
    down,
    ratePct,
    years,
    mortgage,
    tax,
    insurance,
    upkeep,
    closing: Math.round(price / 100),
    total: mortgage + tax + insurance + upkeep,
    sources: {
      price: madeUp('home prices', town.name),
      rate: madeUp('loan rates'),
      tax: null,
      insurance: madeUp('insurance'),
    },
    priceEstimate: 'A small home.',
    taxEstimate: '1% of the price a year.',
    closingEstimate: '1% of the price.',
  } satisfies LifeHomeNumbers;
}

const bill = (
  id: string,
  emoji: string,
  label: string,
  amount: number,
  source: LifeBill['source'] = null,
): LifeBill => ({ id, emoji, label, amount, source });

/** On Normal, the lowest wage covers the bills of every life in `LIVES`. */
export function billsOf(
  { home, adults, kids, transport }: Living,
  town: Town,
  difficulty: Difficulty,
): LifeBill[] {
  const people = adults + kids;
  const priced = (dollars: number) => Math.round(dollars * town.prices * HARDNESS[difficulty]);
  return [
    home === 'own'
      ? bill('mortgage', '🏡', 'Home payment', homeNumbers(town).total, madeUp('home prices', town.name))
      : bill('rent', '🔑', 'Rent', priced(650 + 150 * people), madeUp('rents', town.name)),
    bill('food', '🥕', 'Food', priced(80 + 160 * people), madeUp('food prices')),
    {
      ...bill('power', '💡', 'Power and phone', priced(120 + 20 * people)),
      estimate: 'A guess for a home of this size.',
    },
    transport === 'car'
      ? bill('car', '🚗', 'Car', priced(350), madeUp('car costs'))
      : bill('bus', '🚌', 'Bus pass', priced(60 * adults), madeUp('fares')),
    bill('health', '🩺', 'Health', priced(70 * people), madeUp('health costs')),
  ];
}

/** The family game's bills for those who play in coins. */
export function coinBillsOf({ home, transport }: Living): LifeBill[] {
  return [
    home === 'own' ? bill('mortgage', '🏡', 'Home', 2) : bill('rent', '🔑', 'Rent', 3),
    bill('food', '🥕', 'Food', 2),
    transport === 'car' ? bill('car', '🚗', 'Car', 2) : bill('bus', '🚌', 'Bus', 1),
  ];
}

export const LIVES: [Living, ...Living[]] = [
  { home: 'rent', adults: 1, kids: 0, transport: 'bus' },
  { home: 'rent', adults: 1, kids: 1, transport: 'car' },
  { home: 'own', adults: 2, kids: 0, transport: 'car' },
  { home: 'rent', adults: 2, kids: 1, transport: 'bus' },
];
export const BIG_LIFE: Living = { home: 'rent', adults: 2, kids: 2, transport: 'car' };

export function lifeWords({ home, adults, kids, transport }: Living): string {
  const people = plural(adults, 'grown-up') + (kids ? ` and ${plural(kids, 'kid')}` : '');
  return `${people}, ${home === 'own' ? 'their own house' : 'a rented home'} and ${transport === 'car' ? 'a car' : 'the bus'}`;
}
