import { Clock } from './clock';
import { Household, type Member } from './household';
import { countAfresh } from './ids';
import { Tokens } from './tokens';

/** Everything one stand-in server knows. */
export class World {
  readonly clock = new Clock();
  readonly tokens = new Tokens(this.clock);
  readonly households: Household[] = [];
  /** The tiles that a new family doesn't see until it switches them on. */
  hiddenAtFirst: string[] = [];

  constructor() {
    countAfresh();
  }

  addHousehold(name: string, tz: string, id?: string): Household {
    const household = new Household(this.clock, name, tz, id);
    household.settings.hidden = [...this.hiddenAtFirst];
    this.households.push(household);
    return household;
  }

  accountOf(email: string): { household: Household; person: Member } | undefined {
    const wanted = email.trim().toLowerCase();
    for (const household of this.households) {
      const person = household.people.find(({ account }) => account?.email === wanted);
      if (person) return { household, person };
    }
    return undefined;
  }
}
