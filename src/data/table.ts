import { Hash, type HashKey } from "../core/collections/Hash";
import { ByteReader } from "../platform/bytes/ByteReader";

/** Where the cells of a row come from, one after another. What a text holds matters only when a table is written. */
export interface Cells {
  int32(): number;
  float64(): number;
  text(holds?: ListKind, isSingle?: boolean): string;
}

let cells: Cells;

// The columns of a table.

export const int32 = (): number => cells.int32();
export const float64 = (): number => cells.float64();
export const text = (): string => cells.text();

/** An item id and a count, or any other two numbers. */
export type Pair = readonly [itemId: number, count: number];

declare const held: unique symbol;
declare const single: unique symbol;
/** A text that holds a list: `lists.ts` reads it when somebody asks. */
export interface ListCell<Of> {
  readonly [held]: Of;
}

/** A text that holds one pair at most: `pairIn` reads it. */
export interface PairCell extends ListCell<Pair> {
  readonly [single]: true;
}

const list =
  <Of>(holds: ListKind) =>
  (): ListCell<Of> =>
    cells.text(holds) as unknown as ListCell<Of>;
const one = (holds: ListKind) => (): PairCell => cells.text(holds, true) as unknown as PairCell;

/** "[2,3]" */
export const numbers = list<number>("numbers");
/** "2,3" or "2;3" */
export const joined = list<number>("joined");
/** '["baby_1"]' */
export const texts = list<string>("texts");
/** "[[1,8],[2,20]]" */
export const pairs = list<Pair>("pairs");
/** "[[3,1,1],[1,5]]" */
export const lists = list<readonly number[]>("lists");
/** Items and their counts that a player pays: "[1001,5]" or "[[1001,5],[2003,1]]". */
export const takes = list<Pair>("takes");
/** The same for what a player gets. */
export const gives = list<Pair>("gives");

// One pair at most: "[1001,5]" or "[[1001,5]]".
export const pair = one("pairs");
export const takesOne = one("takes");
export const givesOne = one("gives");

export type ListKind = "numbers" | "joined" | "texts" | "pairs" | "lists" | "takes" | "gives";

/** What every row class offers besides its rows' fields. */
export interface Table<Row = unknown> {
  /** The rows by id; walk `hash.proto` for ascending ids. */
  hash: Hash<Readonly<Row>>;
  /** The row count that the file gives, repeated ids included. */
  count: number;
  take(id: HashKey | null | undefined): Readonly<Row> | null;
  /** Replaces the rows by those of a table file. */
  parse(bytes: Uint8Array): void;
  /** Reads the next row. */
  from(cells: Cells): Row;
  new (): { readonly id: number; copy(): Row };
}

/**
 * The base of a row class. The fields stand in file order behind the `id` that begins every row; making a row
 * reads them:
 *
 *     export class CText extends table<CText>() { des = text(); }
 *     CText.take(10018)?.des;
 */
export function table<Row>(): Table<Row> {
  class TableRow {
    static hash = new Hash<TableRow>();
    static count = 0;

    readonly id = int32();

    static take(id: HashKey | null | undefined): TableRow | null {
      return this.hash.take(id);
    }

    static parse(bytes: Uint8Array): void {
      const reader = new ByteReader(bytes);
      this.hash.dispose();
      this.hash = new Hash();
      reader.text();
      reader.int16();
      this.count = reader.int16();
      for (let i = 0; i < this.count; i++) {
        const row = this.from(reader);
        this.hash.put(row.id, row);
      }
    }

    static from(source: Cells): TableRow {
      cells = source;
      return new this();
    }

    copy(): TableRow {
      return Object.assign(Object.create(Object.getPrototypeOf(this)), this);
    }
  }
  return TableRow as unknown as Table<Row>;
}
