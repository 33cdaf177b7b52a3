import { App } from "../../core/App";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CTextId } from "../../core/text/CTextId";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CMansion, CMove } from "../../data/tables";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { NEXT_TAP_MS, root } from "../../platform/kit/Root";
import { escapeMarkup } from "../../platform/text/markup";
import { BagConsts } from "../../ui/items/BagConsts";
import { openBagGetAccessView } from "../../ui/items/openers";
import { getBagDataByBaseId, getCountById } from "../../ui/items/records";
import { BuildReq } from "../buildings/BuildReq";
import { visitView } from "../buildings/mapControllers";
import { MainConst } from "./MainConst";
import type { VisitAct } from "./MainCtrl";
import { percent } from "./visitBonus";

const { VISIT_TYPE1: LIKE, VISIT_TYPE2: MISCHIEF } = MainConst;
const { ITEMID_3113: FLOWERS, ITEMID_3114: FIRECRACKERS } = BagConsts;
const { cId_10021: PRAISED, cId_10023: INCOME, cId_10024: DISTURBED, cId_10026: SURE } = CTextId;
const TROUBLE = "搗亂";

const green = (text: string) => HtmlUtil.createColor2(text, ColorUtil.C_40AD66_STR);
const red = (text: string) => HtmlUtil.createColor2(text, ColorUtil.C_EA3F3F_STR);
const orange = (text: string) => HtmlUtil.createColor2(text, ColorUtil.C_dd6b31_STR);

/** Where the player is on the visit. */
type Place = "map" | "home" | "heroes";

/**
 * A visit to another player: the estate's map, the inner estate and the heroes, where the player may leave a like or
 * some mischief.
 */
export class MainVisitView extends BaseView.of("Main/MainVisitView") {
  override extraParams: [roleId: string];
  /** Nothing until the server has told about this player. */
  toc: proto.SCVisiting | null = null;
  currView: Place = "map";
  private roleId = "";

  static override sample = () => ["900001"];

  override initSkin(): void {
    const { btn_tip, btn_mail } = this.parts.mainTop.parts;
    btn_tip.visible = btn_mail.visible = false;
  }

  override addEvent(): void {
    this.onTaps({
      btn_back: this.back,
      btn_zy: this.back,
      btn_sp: this.toInnerEstate,
      btn_mk: this.toHeroes,
      btn_zan: this.like,
      btn_daodan: this.askForMischief,
    });
    this.onNotices({
      SYNC_VISIT_DATA: this.onVisit,
      SYNC_VISIT_DIANZAN_UPDATE: this.onAnswer,
      OTHER_VISTVIEW_CLOSE: this.back,
      OPEN_MAIN_DOWN_ICON: this.goHome,
    });
  }

  override initData(): void {
    const { mainTop, mainFuNei, grou_dianzanEff, zanCountGroup, txt_houseName, txt_add } = this.parts;
    [this.roleId] = this.extraParams;
    this.toc = mainFuNei.toc = null;
    mainFuNei.roleId = this.roleId;
    mainTop.visible = true;
    mainTop.expectOtherRole();
    grou_dianzanEff.visible = zanCountGroup.visible = false;
    txt_houseName.text = txt_add.text = "";
    App.ViewMgr.closePanel("ChatMainView");
    // The newspaper leads here, too, and would lie over the visited town.
    App.ViewMgr.getView("KingBulletinMainView")?.hide();
    App.ViewMgr.closeDialogs();
    this.enterMap();
  }

  override askServer(): void {
    send("CSVisiting", { theRoleId: this.roleId });
    if (this.currView === "map") BuildReq.CSGetOthersBuildingList(this.roleId);
  }

  /** Does nothing: only `goHome` closes the visit, since whatever opens over it leads back to it. */
  override hide(): void {}

  // --- places ---

  private enterMap(): void {
    const scene = visitView();
    App.ViewMgr.closePanel("ServantVisitView");
    this.parts.mainFuNei.leave();
    scene?.prepareFor(this.roleId);
    if (scene) this.contentPane?.addChildAt(scene, 1);
    this.showPlace("map");
  }

  private showPlace(place: Place): void {
    this.currView = place;
    this.parts.group_right.visible = place !== "home";
    this.parts.group_harbour.visible = place === "home";
  }

  /** Removes the map, whose scene tells the server that the player has left the estate. */
  private leaveMap(): void {
    visitView()?.removeFromParent();
  }

  private toInnerEstate(): void {
    App.ViewMgr.closePanel("ServantVisitView");
    this.leaveMap();
    this.parts.mainFuNei.enter();
    this.showPlace("home");
  }

  private toHeroes(): void {
    if (!this.toc || !App.ViewMgr.checkIsCanOpen("ServantVisitView")) return;
    App.ViewMgr.openPanel("ServantVisitView", [this.roleId]);
    this.leaveMap();
    this.showPlace("heroes");
  }

  private back(): void {
    if (this.currView !== "map") {
      this.enterMap();
      // A hasty second tap doesn't lead out of the visit.
      root.deafen(this, NEXT_TAP_MS);
      BuildReq.CSGetOthersBuildingList(this.roleId);
      return;
    }
    this.goHome();
  }

  private goHome(): void {
    const { mainTop, mainFuNei } = this.parts;
    this.leaveMap();
    mainFuNei.leave();
    mainTop.isVisiting = false;
    mainTop.changeGoldVisibe(true);
    super.hide();
  }

  // --- who lives here ---

  private onVisit(visit: proto.SCVisiting): void {
    const role = visit?.simpleRoleData;
    if (role?.roleId !== this.roleId) return;
    const { mainTop, mainFuNei, txt_houseName, loadHouse, btn_zan, btn_daodan } = this.parts;
    this.toc = mainFuNei.toc = visit;
    mainTop.setOtherRoleInfo(role);
    btn_zan.enabled = !visit.toDayThumpUp;
    btn_daodan.enabled = !visit.toDayMischief;
    txt_houseName.text = App.MoveHouseUtils.getMansionName(visit.mansionId);
    const house = CMansion.take(CMove.take(visit.mansionId)?.house_id ?? 0);
    if (house) loadHouse.url = PathConfig.getHeadIcon(house.painting);
    this.showBonus(visit);
  }

  private showBonus({ plus, freeThumpUp }: Pick<proto.SCVisiting, "plus" | "freeThumpUp">): void {
    this.parts.txt_add.text = percent(plus);
    this.parts.txt_freeCount.text = freeThumpUp ? String(freeThumpUp) : "";
    this.parts.zanCountGroup.visible = freeThumpUp > 0;
  }

  // --- what the player leaves behind ---

  private like(): void {
    const { toc } = this;
    if (!toc) return;
    this.parts.grou_dianzanEff.visible = true;
    if (toc.freeThumpUp <= 0 && getCountById(FLOWERS) < 1) openBagGetAccessView(FLOWERS, 1);
    else if (this.leave(LIKE)) this.contentPane?.playTransition("t0");
  }

  private askForMischief(): void {
    if (!this.toc) return;
    const item = getBagDataByBaseId(FIRECRACKERS);
    const name = item._staticVo?.itemName ?? "";
    const text = App.LangMgr.format(SURE, [green(name), red(TROUBLE), red(TROUBLE), orange("-1%")]);
    App.AlertMgr.showNew2(text, TROUBLE, () => this.makeMischief(), null, []);
  }

  private makeMischief(): void {
    if (getCountById(FIRECRACKERS) > 0) this.leave(MISCHIEF);
    else openBagGetAccessView(FIRECRACKERS, 1);
  }

  private leave(type: number): boolean {
    return sendOnce("CSThumbUpOrMischief", { theRoleId: this.roleId, type });
  }

  private onAnswer(answer: VisitAct): void {
    const { toc } = this;
    if (!toc || answer.hostId !== this.roleId) return;
    const isLike = answer.type === LIKE;
    const name = green(escapeMarkup(toc.simpleRoleData?.name ?? ""));
    if (isLike) toc.toDayThumpUp = 1;
    else toc.toDayMischief = 1;
    this.parts[isLike ? "btn_zan" : "btn_daodan"].enabled = false;
    Object.assign(toc, { plus: answer.plus, freeThumpUp: answer.freeThumpUp });
    this.showBonus(answer);
    App.TipsMgr.showVisitPlus(
      App.LangMgr.format(isLike ? PRAISED : DISTURBED, [name]),
      App.LangMgr.format(INCOME, [isLike ? green("+1%") : orange("-1%")]),
    );
  }
}
