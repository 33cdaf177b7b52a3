import { Log } from "../core/Log";
import { findClass } from "../core/registry/classes";
import { SingtonCls } from "../core/SingtonCls";
import { readZip } from "../platform/bytes/zip";
import { rowClass } from "./rowClass";

declare module "../core/App" {
  interface Managers {
    TableMgr: TableMgr;
  }
}

/** A line of a tab-separated table. The client has none today; `src/spare/txt/` has some. */
interface TxtRow {
  ID: string | number;
  /** Returns the key of the row. */
  fillData(fields: readonly string[]): string | number;
  initData(): void;
}

/** Fills the config tables while the client starts. From then on they are read: `CItem.take(1001)`. */
export class TableMgr extends SingtonCls {
  /** The tab-separated tables: name, key, row. */
  private readonly _txtTables: Record<string, Record<string, TxtRow>> = Object.create(null);

  /**
   * Decodes every table of the archive and then runs `complete`, all in one go. A broken table is logged and the
   * others go on. Throws when the bytes are no archive: without tables there is nothing to go on with.
   */
  decodeTable(archive: Uint8Array, complete: () => void): void {
    for (const { name, bytes } of readZip(archive)) {
      this.regTablesVO(name.includes(".") ? name.slice(0, name.indexOf(".")) : "", bytes);
    }
    complete();
  }

  regTablesVO(className: string, bytes: Uint8Array): void {
    try {
      this.regTables(className, bytes);
    } catch (error) {
      console.error(error);
      Log.error(`表${className}配置有问题`);
    }
  }

  /** As `regTablesVO`, but a broken table throws. */
  regTables(className: string, bytes: Uint8Array): void {
    const table = rowClass(className);
    if (table) table.parse(bytes);
    else Log.error(`不存在${className}類文件`);
  }

  /** Adds the rows of a tab-separated text, one a line. A name without a row class does nothing. */
  registerTxtTables(name: string, text: string): void {
    // The real name comes with the text; the type only needs one that is known.
    const Row: (new () => TxtRow) | null = findClass(name as "SkillCFG");
    if (!Row?.prototype.fillData) return;
    this._txtTables[name] ??= Object.create(null) as Record<string, TxtRow>;
    for (const line of text.split("\r\n").filter(Boolean)) {
      const row = new Row();
      const key = row.fillData(line.split("\t"));
      row.initData();
      this._txtTables[name][key] = row;
    }
  }

  getTable(name: string, id: string | number): TxtRow | null {
    const rows = this.getTables(name);
    if (rows && !rows[id]) Log.error(`表：${name}中沒有ID：${id}`);
    return rows?.[id] ?? null;
  }

  getTables(name: string): Readonly<Record<string, TxtRow>> | null {
    const rows = this._txtTables[name];
    if (!rows) Log.error(`沒有表：${name}`);
    return rows ?? null;
  }
}
