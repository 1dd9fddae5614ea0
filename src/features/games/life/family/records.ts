import type {
  AgeBand,
  Difficulty,
  Labelled,
  LifeBill,
  LifeGoal,
  LifeOption,
  LifeQuestion,
  LifeSource,
  LifeSurprise,
  Living,
  Taxes,
} from '../records';

export interface LifeFamilyGameRow {
  id: string;
  /** Anything but "playing" means that it has ended. */
  status: string;
  /** The month being played, from 1. */
  month: number;
  months: number;
  /** The name of the player whose turn it is. */
  current: string;
  players: { name: string }[];
}

export interface LifeFamilySeat extends Pick<Living, 'home' | 'transport'> {
  personId: string;
  /** Empty until a job is picked. */
  career: string;
}

export interface NewFamilyGame {
  months: number;
  difficulty: Difficulty;
  /** In turn order. */
  players: LifeFamilySeat[];
}

export interface Seated {
  personId: string;
  name: string;
  color?: string | null;
}

export interface FamilyPlayer extends Seated {
  band: AgeBand;
  career: { emoji: string; title: string };
  life: Pick<Living, 'home' | 'transport'>;
  econ: string;
  wallet: number;
  jar: number;
  goal?: Omit<LifeGoal, 'perTurn'> | null;
}

/** A month of the family game. */
export interface LifeFamilyMonth {
  econ: string;
  /** After taxes. */
  pay: number;
  gross?: number | null;
  taxes?: Taxes | null;
  bills: LifeBill[];
  left: number;
  fromJar?: number | null;
  interest?: number | null;
  source?: LifeSource | null;
  wageEstimate?: string | null;
}

export interface OptionWithResult extends LifeOption {
  result: string;
}

/** What the server has worked out for a turn that has begun. */
export interface PendingTurn {
  month: LifeFamilyMonth;
  card: LifeSurprise;
  decision: LifeQuestion<OptionWithResult>;
}

export interface Offer extends Labelled {
  id: string;
  price: number;
}

/** In dollars. The mortgage, tax, insurance, upkeep and total are monthly. */
export interface LifeHomeNumbers {
  price: number;
  downPct: number;
  down: number;
  closing?: number | null;
  mortgage: number;
  ratePct: number;
  years: number;
  tax: number;
  insurance: number;
  upkeep?: number | null;
  total?: number | null;
  sources: Partial<Record<'price' | 'rate' | 'tax' | 'insurance', LifeSource | null>>;
  priceEstimate?: string | null;
  taxEstimate?: string | null;
  closingEstimate?: string | null;
}

export interface TurnOptions {
  goals: Offer[];
  rooms: Offer[];
  /** `down` includes the closing costs, and is null when buying is not offered. */
  home?: { down?: number | null; canBuy: boolean; buy?: LifeHomeNumbers | null } | null;
}

export interface Scores {
  goals: number;
  /** Savings, counted in months of bills. */
  safety: number;
  happy: number;
  help: number;
  home: number;
}

export interface BoardRow extends Seated, Scores {
  /** The per cent of the current goal that is saved. */
  goal?: number | null;
}

export interface SummaryRow extends Seated {
  awards: { emoji: string; title: string }[];
  learned: string[];
  board: Scores;
}

export interface LifeFamilyGame extends Pick<LifeFamilyGameRow, 'status' | 'month' | 'months'> {
  /** Changes whenever the game does, in no promised order. Never 0. */
  version: number;
  /** An index into `players`. */
  turn: number;
  /** Whoever is signed in here may take the current turn. */
  myTurn: boolean;
  current: { personId: string };
  players: FamilyPlayer[];
  pending?: PendingTurn | null;
  options?: TurnOptions | null;
  board: BoardRow[];
  /** Oldest first. */
  events: { emoji: string; who: string; text: string }[];
  data?: { place: string; built: string } | null;
  summary?: SummaryRow[] | null;
}

export interface FinishBody {
  choice: string;
  toJar?: number;
  goal?: string;
  perTurn?: number;
  room: string | null;
  buyHome?: true;
}

export type GameVerb = 'start' | 'finish' | 'end';
