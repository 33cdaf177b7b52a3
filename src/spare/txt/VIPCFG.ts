// biome-ignore-all format: a table reads best as a block
import { flag, numbers, TableBase, text } from "./TableBase";

export class VIPCFG extends TableBase {
  ID = text(); Lv = text(); NeedMoney = text(); ItemUseType = numbers(); Storage = text(); BuffID = text();
  ChuMoBuyCount = text(); XuanShangBuyCount = text(); Relive = text(); SuperDropTimes = text();
  ItemBaseID = numbers(); ItemCount = numbers(); DayItemType = numbers(); PayItemID = numbers();
  PayCount = numbers(); ItemBind = numbers(); Money = text(); IsPrecious = flag(); MapID = numbers();
  Icon1 = text(); Icon2 = text(); Icon3 = text(); BuffIcon = text(); DropRate = text(); AttrType = numbers();
  AttrData = numbers(); StoveSynLv = text(); MartialPracticeTime = text(); GetCondition = text();
  VipEcpPrice = text(); ExpShow = text(); Tips = text(); TipsX = text(); TipsY = text(); Content = text();
  ContentX = text(); ContentY = text(); Name = text(); Quality = text(); BasisAttrShow = text();
  SpecialAttrShow = text(); ItemTips = text();

  _arrayWel: unknown = null;
  rewardVo: unknown = null;
  private claimed = false;
  private bought = false;

  get isGet(): boolean { return Number(this.ID) === 0 || this.claimed; }
  get isBuy(): boolean { return Number(this.ID) <= 0 || this.bought; }
  updateGet(claimed: boolean): void { this.claimed = claimed; }
  updateBuy(bought: boolean): void { this.bought = bought; }

  reset(): void {
    this.claimed = false;
    this.bought = false;
    this._arrayWel = null;
    this.rewardVo = null;
  }
}
