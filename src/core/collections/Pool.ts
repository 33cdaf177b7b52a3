import { Log } from "../Log";

/** What a pooled class offers; its constructor takes no argument. */
export interface Poolable {
  /** Who took the object, for the log in case it is given back twice. */
  pos: string;
  /** Runs each time the object is handed out. */
  onInit(): void;
  /** Runs when the object is given back, and again before it is handed out anew. */
  recover(): void;
}

/** The objects of one class that wait to be used again. */
export class Pool<T extends Poolable = Poolable> {
  readonly arr: T[] = [];
  hitCnt = 0;
  missCnt = 0;
  totalCnt = 0;

  constructor(readonly name: string) {}

  isEmpty(): boolean {
    return this.arr.length === 0;
  }

  pop(): T | undefined {
    if (this.isEmpty()) Log.error("不能在一個空的對象池裏面取對象");
    return this.arr.pop();
  }

  push(object: T): void {
    this.arr.push(object);
  }

  toString(): string {
    return this.name;
  }
}
