import { BaseModel } from "../../core/module/BaseModel";
import { rowsOf } from "../../data/rows";
import { CBanquet } from "../../data/tables";
import type { proto } from "../../net/proto";
import { groupBy } from "../../platform/util/groupBy";
import { EBanquestType } from "./BanquetConst";
import { BanquetVo } from "./BanquetVo";

type Feast = proto.BanquetMessage;

/** Where the model keeps the running and the ended feast of a page, one each. The lord's two pages share theirs. */
const lords = { running: "myBanquetInfo", ended: "endMy" } as const;
const slots = {
  [EBanquestType.WINE]: lords,
  [EBanquestType.CELEBRATE]: lords,
  [EBanquestType.MYSERVICE]: { running: "myServiceBanquet", ended: "endMySer" },
  [EBanquestType.CROSSSERVIE]: { running: "crossServiceBanquet", ended: "endMyCro" },
} as const;

const slotOf = (page: number) => slots[page as EBanquestType] as (typeof slots)[EBanquestType] | undefined;
const pageOf = (kindId: number) => CBanquet.take(kindId)?.bagPage ?? 0;

const JOINED = 1;

export class BanquetModel extends BaseModel {
  banquetModuleData: proto.SCBanquetModuleData | undefined;
  /** The kinds of feasts, by page. */
  banquetDatas: ReadonlyMap<number, readonly BanquetVo[]> = new Map();
  /** The feasts that can be joined, by the list they stand in, and by their ids. */
  banquetSimpleDataList: ReadonlyMap<number, readonly proto.Banquet[]> = new Map();
  banquetSimpleData: ReadonlyMap<string, proto.Banquet> = new Map();
  /** All feasts that were looked at, with their guests. */
  readonly banquetMessageData = new Map<string, Feast>();

  // The player's own feasts, and those of which the settlement hasn't been seen.
  myBanquetInfo: Feast | undefined;
  myServiceBanquet: Feast | undefined;
  crossServiceBanquet: Feast | undefined;
  endMy: Feast | null = null;
  endMySer: Feast | null = null;
  endMyCro: Feast | null = null;

  joinBanquet: proto.SCJoinBanquet | null = null;
  recordList: readonly Feast[] = [];
  roleJoinInDataList: readonly proto.BanquetRoleJoinInStruct[] = [];
  banquet_obj_list: readonly proto.BanquetObj[] = [];
  banquetPopularity: proto.SCBanquetPopularity | undefined;

  /** 1 if joining brings a gift without asking: the one with the number `selectIndex`, from 1 on. */
  selectQuick = 0;
  selectIndex = -1;
  /** Until the host window closes for the first time, it shows what is new. */
  isFirstOpenCreateView = true;

  readKinds(): void {
    const kinds = rowsOf(CBanquet).map((row) => new BanquetVo(row));
    this.banquetDatas = groupBy(kinds, ({ staticData }) => staticData.bagPage);
  }

  setModuleData(data: proto.SCBanquetModuleData): void {
    this.banquetModuleData = data;
    this.endMy = data.calc_end_my_banquet ?? null;
    this.endMySer = data.calc_end_my_service_banquet ?? null;
    this.endMyCro = data.calc_end_all_service_banquet ?? null;
    this.myBanquetInfo = data.myCreateBanquet;
    this.myServiceBanquet = data.myServiceBanquet;
    this.crossServiceBanquet = data.crossServiceBanquet;
    this.setQuickJoin(data);
  }

  setQuickJoin({ selectQuick, selectIndex }: { selectQuick: number; selectIndex: number }): void {
    Object.assign(this, { selectQuick, selectIndex });
  }

  // --- feasts to join ---

  setJoinable(feasts: readonly proto.Banquet[]): void {
    this.banquetSimpleData = new Map(feasts.map((feast) => [feast.banquet_id, feast]));
    this.banquetSimpleDataList = groupBy(feasts, ({ type }) => type);
  }

  setJoined(joined: proto.SCJoinBanquet): void {
    this.joinBanquet = joined;
    this.keep(joined.banquet_message);
    const { banquet_id = "", role_array = [] } = joined.banquet_message ?? {};
    const listed = this.banquetSimpleData.get(banquet_id);
    if (listed) Object.assign(listed, { num: role_array.length, joinIn: JOINED });
  }

  keep(feast: Feast | undefined): void {
    if (!feast) return;
    this.banquetMessageData.set(feast.banquet_id, feast);
    for (const { running } of Object.values(slots))
      if (this[running]?.banquet_id === feast.banquet_id) this[running] = feast;
  }

  // --- own feasts ---

  runningAt(page: number): Feast | undefined {
    const slot = slotOf(page);
    return slot && this[slot.running];
  }

  endedAt(page: number): Feast | null {
    const slot = slotOf(page);
    return slot ? this[slot.ended] : null;
  }

  isOwn(feastId: string): boolean {
    return Object.values(slots).some(({ running }) => this[running]?.banquet_id === feastId);
  }

  begin(feast: Feast): boolean {
    const slot = slotOf(pageOf(feast.baseId));
    if (slot) this[slot.running] = feast;
    return !!slot;
  }

  /** Ends a feast of the player, and returns its page; null if no table knows its kind. */
  end(feast: Feast): EBanquestType | null {
    const page = pageOf(feast.baseId);
    const slot = slotOf(page);
    if (!slot) return null;
    this[slot.running] = undefined;
    this[slot.ended] = feast;
    return page;
  }

  forgetEnded(page: number): void {
    const slot = slotOf(page);
    if (slot) this[slot.ended] = null;
  }
}
