import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { ShopTypeEnum } from "../shops/ShopConsts";
import { FloorsOf, MoveHouseConst } from "./MoveHouseConst";
import { MoveHouseReq } from "./MoveHouseReq";
import { MoveHouseScene } from "./MoveHouseScene";
import { MoveHouseUtils } from "./MoveHouseUtils";

const MUSIC = "bgm-gangkoufengyun";
const NO_TASK = -1;
/** How long a badge stays that the server has taken off, since it often comes back at once. */
const BADGES_STAY_MS = 200;

const { REDTYPE1, REDTYPE2, REDTYPE6 } = MoveHouseConst;

/** The harbour, and the ways to everything about houses. */
export class MoveHouseMain extends BaseView.of("MoveHouse/MoveHouseMainView") {
  static override readonly FuncId = EsystemType.MoveHouse;
  /** -1, unless a task has led the player here to buy a floor. */
  static TaskStateId = NO_TASK;

  private scene: MoveHouseScene;

  private get district() {
    return this.parts.frame.parts.sceneMoveHouse;
  }

  override initSkin(): void {
    this.scene = new MoveHouseScene(this.district);
    this.district.parts.challengeEff.on("tap", this.toOffers, this);
  }

  override addEvent(): void {
    this.onTaps({
      btn_buy: this.toOffers,
      btn_report: this.toReports,
      btn_mine: this.toOwnFloor,
      btn_shop: this.toShop,
    });
    this.onNotices({ RedPoint_Update: this.showBadges, UPDATE_MANSION: () => this.scene.place() });
  }

  override initData(): void {
    App.SoundMgr.playBg(MUSIC, this.clsName);
    this.scene.open();
    this.showBadges();
    if (MoveHouseMain.TaskStateId !== NO_TASK) EffUtils.setGlowFilter(this.parts.btn_buy);
  }

  override onDispose(): void {
    EffUtils.removeGlow(this.parts.btn_buy);
  }

  private toOffers(): void {
    App.ViewMgr.openPanel("MoveHouseList", [FloorsOf.offers]);
    MoveHouseMain.TaskStateId = NO_TASK;
    EffUtils.removeGlow(this.parts.btn_buy);
  }

  private toReports(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    App.ViewMgr.openPanel("MoveHouseReport");
    MoveHouseReq.reqCSReadHousemovingReportRoundup();
  }

  private toOwnFloor(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    App.ViewMgr.openPanel("MoveHouseDetial");
  }

  private toShop(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    MoveHouseUtils.Model.moveHouseShopRed = false;
    App.ViewMgr.openPanel("ShopExchagenView", [ShopTypeEnum.SHOP_MOVEHOUSE]);
    RedPointUtil.removeReqPoint(EsystemType.MoveHouse, REDTYPE2);
  }

  private showBadges(): void {
    this.removeTimer(this.clearBadges, this);
    const news = RedPointUtil.Model.getRedInfoBySysId(EsystemType.MoveHouse);
    if (news) this.drawBadges(news.subModule, MoveHouseUtils.Model.moveHouseShopRed);
    else this.addTimer(BADGES_STAY_MS, 1, this.clearBadges, this);
  }

  private clearBadges(): void {
    this.drawBadges([], false);
  }

  private drawBadges(places: readonly number[], isShopNew: boolean): void {
    const { btn_report, btn_shop, btn_buy } = this.parts;
    EuiUtils.showRedPoint(btn_report, places.includes(REDTYPE1));
    EuiUtils.showRedPoint(btn_shop, isShopNew || places.includes(REDTYPE2));
    EuiUtils.showRedPoint(btn_buy, places.includes(REDTYPE6));
    this.scene.showBadges((house) => house > MoveHouseConst.MAX_HOUSEID && places.includes(house));
  }
}
