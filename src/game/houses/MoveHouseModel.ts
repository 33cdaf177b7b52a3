import { App } from "../../core/App";
import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";
import { ownFace } from "../../ui/players/showPlayer";
import { MoveHouseVo } from "./MoveHouseVo";

const WORSHIPPED = 1;

const fromServer = ({ baseId, monSpeed, simpleRole }: proto.MansionData) =>
  new MoveHouseVo(baseId, simpleRole, monSpeed);

export class MoveHouseModel extends BaseModel {
  /** The floors that the player may buy, the highest first, and the player's own below them. */
  canBuyList: readonly MoveHouseVo[] = [];
  /** Who holds the floors of the house that was asked for last. */
  pvpList: readonly MoveHouseVo[] = [];
  pvpHouseId = 0;
  reportList: readonly proto.HousemovingReportRoundupData[] = [];
  worship = -1;
  /** How many floors the last purchase has led upwards. */
  overStepNum = 0;
  /** The shop has a badge until the player has looked at it once. */
  moveHouseShopRed = true;
  currentBattleRoundData: proto.BattleRoundData | undefined;

  private mansionId = 0;

  get myMansionId(): number {
    return this.mansionId;
  }
  /** Set by the role record, whether the player has moved up or was driven out. */
  set myMansionId(value: number) {
    if (value === this.mansionId) return;
    this.mansionId = value;
    this.sendNotification("UPDATE_MANSION");
  }

  get myMoveHouseVo(): MoveHouseVo {
    const guestMonSpeed = App.ServantUtil.AllServantMoney;
    return new MoveHouseVo(this.mansionId, { ...ownFace(), vipLevel: 0, guestMonSpeed }, guestMonSpeed);
  }

  get isWorshipped(): boolean {
    return this.worship === WORSHIPPED;
  }

  setBuyList(floors: readonly proto.MansionData[]): void {
    const offers = floors.map(fromServer).sort((a, b) => b.mainsionId - a.mainsionId);
    this.canBuyList = [...offers, this.myMoveHouseVo];
  }

  setPvpList(houseId: number, { mansionList, worship }: proto.SCMansionList): void {
    Object.assign(this, { pvpHouseId: houseId, pvpList: mansionList.map(fromServer), worship });
  }

  setWorshipped(): void {
    this.worship = WORSHIPPED;
  }
}
