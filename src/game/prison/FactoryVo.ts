import { rowsBy } from "../../data/rows";
import { settings } from "../../data/settings";
import { CFactory } from "../../data/tables";
import type { proto } from "../../net/proto";

const WHOLE = 10_000;

/** A factory of the prison. What it yields gathers period by period, up to a limit, until the player takes it. */
export class FactoryVo {
  /** The server's record; null until it has come. */
  sData: proto.FactoryStruct | null = null;

  constructor(
    readonly factoryType: number,
    public factoryLv: number,
    public cFactory: Readonly<CFactory>,
  ) {}

  get getNextCFactory(): Readonly<CFactory> | undefined {
    return factoryRow(this.factoryType, this.factoryLv + 1);
  }

  update(record: proto.FactoryStruct): void {
    this.sData = record;
    this.factoryLv = record.level;
    this.cFactory = factoryRow(record.type, record.level) ?? this.cFactory;
  }

  /** What a period yields, less the penalty for workers that others hold. */
  get yield(): number {
    return (this.cFactory.addition * (WHOLE - (this.sData?.deBuff ?? 0))) / WHOLE;
  }

  /** The seconds since the yield was last taken. */
  idle(now: number): number {
    return this.sData ? Math.max(0, now - this.sData.lastDrawTime) : 0;
  }

  /** What the factory has yielded since it was last taken, even beyond the limit. */
  earned(now: number): number {
    return Math.floor((this.yield * this.idle(now)) / settings.yieldSeconds);
  }
}

const levelsOf = rowsBy(CFactory, ({ factory_id }) => factory_id);

const factoryRow = (type: number, level: number): Readonly<CFactory> | undefined =>
  levelsOf(type).find(({ lv }) => lv === level);
