/** Rows that can be deleted and brought back to their old place. */
export class Bin<Row> {
  private readonly binned = new Set<Row>();

  constructor(readonly all: Row[] = []) {}

  get live(): Row[] {
    return this.all.filter((row) => !this.binned.has(row));
  }

  get deleted(): Row[] {
    return [...this.binned];
  }

  add(row: Row): Row {
    this.all.push(row);
    return row;
  }

  remove(...rows: Row[]): void {
    for (const row of rows) this.binned.add(row);
  }

  restore(...rows: Row[]): void {
    for (const row of rows) this.binned.delete(row);
  }
}

/** Takes a row off its list for good. */
export function drop<Row>(rows: Row[], row: Row): void {
  rows.splice(rows.indexOf(row), 1);
}
