import { Log } from "../Log";
import { Pool, type Poolable } from "./Pool";

/** One pool a class: `PoolMgr.create(TipsView, "TipsView")` … `PoolMgr.recover(tip)`. */
export class PoolMgr {
  static readonly poolDict: Record<string, Pool> = Object.create(null);

  static create<T extends Poolable>(type: new () => T, tag: string): T {
    const pool = PoolMgr.poolOf<T>(type.name);
    let object = pool.isEmpty() ? undefined : pool.pop();
    if (object) {
      object.recover();
      pool.hitCnt++;
    } else {
      object = new type();
      pool.missCnt++;
      pool.totalCnt++;
    }
    object.pos = tag;
    object.onInit();
    return object;
  }

  static recover(object: Poolable): void {
    object.recover();
    const pool = PoolMgr.poolOf(object.constructor.name);
    if (pool.arr.includes(object)) Log.log(`对象重复归还到对象池:${pool.name}  ${object.pos}`);
    else pool.push(object);
  }

  private static poolOf<T extends Poolable>(name: string): Pool<T> {
    PoolMgr.poolDict[name] ??= new Pool(name);
    return PoolMgr.poolDict[name] as Pool<T>;
  }
}
