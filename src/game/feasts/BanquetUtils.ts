import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CBanquet, CBeauty } from "../../data/tables";
import type { proto } from "../../net/proto";
import { MINUTE_MS } from "../../platform/time/units";
import type { BagData } from "../../ui/items/BagData";
import { MoveHouseUtils } from "../houses/MoveHouseUtils";
import { BanquetConst, EBanquestType } from "./BanquetConst";
import { type BanquetVo, itemsIn } from "./BanquetVo";

/** An invitation with its place in the whole list. */
export type Invitation = readonly [invitation: proto.BanquetObj, position: number];

const { BANQUETID_2, BANQUETID_4, BANQUETID_5, BANQUETID_6, BANQUETID_7 } = BanquetConst;

export class BanquetUtils extends featureFace(CtrlConst.BanquetCtrl) {
  static readonly getModel = () => BanquetUtils.Model;

  static getBanquetList(page: number): readonly BanquetVo[] | undefined {
    return BanquetUtils.Model.banquetDatas.get(page);
  }

  /** The player's feast that is going on. */
  static getMyOpenBanquet(page: number = EBanquestType.WINE): proto.BanquetMessage | undefined {
    return BanquetUtils.Model.runningAt(page);
  }

  /** A feast of the player that is over, until its settlement has been seen. */
  static getEndBanquetInfo(page: number): proto.BanquetMessage | null {
    return BanquetUtils.Model.endedAt(page);
  }

  /** Whether the server lets the player host a kind of feast. */
  static checkCanOpen(kindId: number): boolean {
    const { can_open_banquet_list = [] } = BanquetUtils.Model.banquetModuleData ?? {};
    return can_open_banquet_list.some(({ baseId }) => baseId === kindId);
  }

  static getSimpleBanquetList(type: number, filter = false): readonly proto.Banquet[] {
    const feasts = BanquetUtils.Model.banquetSimpleDataList.get(type) ?? [];
    return filter ? feasts.filter(({ baseId }) => baseId === BANQUETID_2 || baseId === BANQUETID_4) : feasts;
  }

  /** All feasts that can be joined, but for the one that the player hosts as a lord. */
  static getAllBanquetList(): proto.Banquet[] {
    const { banquetSimpleData, myBanquetInfo } = BanquetUtils.Model;
    return [...banquetSimpleData.values()].filter(
      ({ banquet_id }) => banquet_id !== myBanquetInfo?.banquet_id,
    );
  }

  /** The gifts among which a guest chooses. */
  static getFuYanCost(kindId: number): BagData[] {
    return itemsIn(CBanquet.take(kindId)?.cost);
  }

  /** The player's feasts of a page that are over. */
  static getRecords(page: number | undefined): readonly proto.BanquetMessage[] {
    return BanquetUtils.Model.recordList.filter(({ baseId }) => CBanquet.take(baseId)?.bagPage === page);
  }

  static getJoinList(): readonly proto.BanquetRoleJoinInStruct[] {
    return BanquetUtils.Model.roleJoinInDataList;
  }

  static getBanquetObjList(kindId: number): Invitation[] {
    return BanquetUtils.Model.banquet_obj_list
      .map((invitation, position): Invitation => [invitation, position])
      .filter(([{ baseId }]) => baseId === kindId);
  }

  /** What a celebration was for. */
  static getDesc(occasion: proto.BanquetObj | undefined): string {
    const kind = CBanquet.take(occasion?.baseId ?? 0);
    if (!occasion || !kind) return "";
    const { id, name } = occasion;
    if (kind.id === BANQUETID_5) {
      const confidant = CBeauty.take(id);
      return confidant ? `与${confidant.beautyName}${kind.keyId}` : "";
    }
    if (kind.id === BANQUETID_6) return MoveHouseUtils.getMansionName(id) + kind.keyId;
    return kind.id === BANQUETID_7 ? `为${name}${kind.keyId}` : "";
  }

  /** Shows a feast. The scene closes first, since it may show another one. */
  static enter(feastId: string): void {
    App.ViewMgr.closePanel("BanquetSceneView");
    App.ViewMgr.bringPanel("BanquetSceneView", [feastId]);
  }

  /** When a feast is over, in server milliseconds. */
  static endOf({ baseId, time }: Pick<proto.BanquetMessage, "baseId" | "time">): number {
    return time + (CBanquet.take(baseId)?.last ?? 0) * MINUTE_MS;
  }
}
