import type { JSValue } from 'node-sqlite3-wasm';

class NativeStatement {
  source = '';
  private rows: Record<string, unknown>[] = [];
  private columns: string[] = [];

  async runAsync(_database: unknown, values: Record<string, JSValue>) {
    this.rows = outside.database.all(this.source, Object.values(values));
    this.columns = Object.keys(this.rows[0] ?? {});
    return { changes: 0, lastInsertRowId: 0, firstRowValues: Object.values(this.rows.shift() ?? {}) };
  }
  async getAllAsync() {
    return this.rows.splice(0).map((row) => Object.values(row));
  }
  async stepAsync() {
    const row = this.rows.shift();
    return row ? Object.values(row) : null;
  }
  async getColumnNamesAsync() {
    return this.columns;
  }
  async finalizeAsync() {}
}

class NativeDatabase {
  async initAsync() {}
  async execAsync(source: string) {
    outside.database.exec(source);
  }
  async prepareAsync(statement: NativeStatement, source: string) {
    statement.source = source;
  }
}

export const ExpoSQLite = {
  NativeDatabase,
  NativeStatement,
  defaultDatabaseDirectory: '/databases',
  async ensureDatabasePathExistsAsync() {},
};
