import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { drawBadges, hangBadge, newsAt } from "../../ui/badge/news";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { SenateConts } from "./SenateConts";
import { SenateReq } from "./SenateReq";
import { SenateScene } from "./SenateScene";
import { SenateUtils } from "./SenateUtils";

const SEAL = 102001;
const GLEAM_MS = 4000;

/** The hall of honour, where policies are asked for and proclaimed. */
export class SenateMainView extends BaseView.of("Senate/SenateMainView") {
  static override readonly FuncId = EsystemType.Senate;

  override extraParams: [seatId?: number];
  private hall: SenateScene;

  private get model() {
    return SenateUtils.Model;
  }

  override initSkin(): void {
    const { frame, btn_qingyuan, btn_doShow, btn_chengjiu } = this.parts;
    this.hall = new SenateScene(frame.parts.scene_senate);
    hangBadge(btn_qingyuan, () => this.model.lastWishCount > 0);
    hangBadge(btn_chengjiu, newsAt(EsystemType.Senate, SenateConts.RED_CANGETAWARD));
    hangBadge(btn_doShow, () => this.model.remainingTimes > 0);
  }

  override addEvent(): void {
    this.onTaps({
      btn_guoce: () => App.ViewMgr.openPanel("SenateGuoceView"),
      btn_qingyuan: this.petition,
      btn_doShow: this.proclaim,
      btn_chengjiu: () => App.ViewMgr.openPanel("SenateAchievementView"),
      btn_shop: () => App.ViewMgr.openPanel("SenateShopView"),
    });
    this.drawnOn("UPDATE_WISH_COUNT", "UPDATE_INFORMATION", "UPDATE_MOBAIREDPOINT");
  }

  override initData(): void {
    this.addTimer(GLEAM_MS, -1, this.hall.gleam, this.hall);
    this.addTimer(0, 1, this.goToSeat, this);
  }

  override askServer(): void {
    SenateReq.reqCSsenatePetition(SenateConts.OPERATETYPE_2);
    SenateReq.reqCSredDotForSenate();
    SenateReq.reqCSgetDistributeInformation();
  }

  override onResize(): void {
    super.onResize();
    this.hall.fit(App.stage.height);
  }

  draw(): void {
    const { btn_qingyuan, btn_doShow } = this.parts;
    btn_qingyuan.enabled = this.model.lastWishCount > 0;
    btn_doShow.grayed = !this.model.mayProclaim;
    drawBadges();
  }

  private goToSeat(): void {
    const [seatId] = this.extraParams;
    if (seatId) App.ViewMgr.bringPanel("SenateHouseView", [seatId]);
  }

  /** Ignores hasty taps: no second petition is sent until the senator who answers has come. */
  private petition(): void {
    if (!App.ViewMgr.isComing("SenateVishView")) SenateReq.reqCSsenatePetition(SenateConts.OPERATETYPE_1);
  }

  /** Without the seal of the senate, the button leads to where it comes from. */
  private proclaim(): void {
    if (this.model.mayProclaim) App.ViewMgr.openPanel("GuoceAlertView");
    else App.ViewMgr.openPanel("BagGetAccess", [BagUtils.createDto(SEAL), 1]);
  }
}
