import type { LifeSource } from '../records';

type MaybeSource = LifeSource | null | undefined;

const isShown = (source: MaybeSource): source is LifeSource =>
  !!source && !/^game estimate/i.test(source.name);

export function sourceLine(source: MaybeSource, built?: string): string {
  if (!isShown(source)) return '';
  const { name, release, location } = source;
  const parts = [name, release && !name.includes(release) && release, location].filter(Boolean);
  return `Source: ${parts.join(', ')}${built ? ` (data from ${built})` : ''}`;
}

/** For younger players: only the first part of the name. */
export function shortSourceLine(source: MaybeSource, estimate?: string | null): string {
  const name = isShown(source) && source.name.split(':')[0];
  if (name) return `Source: ${name}`;
  return estimate ? 'An estimate' : '';
}
