import fs from 'node:fs';
import path from 'node:path';
import { parseJson } from '@/foundation/json';
import type { World } from './core/world';

interface Line {
  household: string;
  person?: string;
  device?: string;
  hashes: string[];
}

function readLines(file: string): Line[] {
  const saved = fs.existsSync(file) ? parseJson(fs.readFileSync(file, 'utf8')) : null;
  return Array.isArray(saved) ? saved : [];
}

/** Lets the sign-ins of seeded people and devices outlive a restart. Whoever was added since is gone by then. */
export function keepSignIns({ households, tokens }: World, file: string): void {
  for (const line of readLines(file)) {
    const household = households.find(({ id }) => id === line.household);
    const person = household?.people.find(({ id }) => id === line.person);
    const device = household?.devices.find(({ id }) => id === line.device);
    if (household && person?.id === line.person && device?.id === line.device)
      tokens.restore({ household, person, device, hashes: line.hashes });
  }

  fs.mkdirSync(path.dirname(file), { recursive: true });
  tokens.onChange = () => {
    const lines = tokens.kept().map(({ household, person, device, hashes }): Line => {
      return { household: household.id, person: person?.id, device: device?.id, hashes };
    });
    fs.writeFileSync(file, JSON.stringify(lines));
  };
}
