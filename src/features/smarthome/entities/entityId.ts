export function domainOf(entityId: string): string {
  return entityId.split('.', 1)[0] ?? '';
}

export function idsIn(domain: string, entityIds: Iterable<string>): string[] {
  return Array.from(entityIds).filter((id) => id.startsWith(`${domain}.`));
}
