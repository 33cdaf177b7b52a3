import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { pairIn, pairsIn } from "../../data/lists";
import { LongPress } from "../../platform/touch/Gestures";
import { hangBadge } from "../../ui/badge/news";
import { FigureStand } from "../../ui/figures/FigureStand";
import { ownLook } from "../../ui/figures/looks";
import { EsystemType } from "../../ui/open/EsystemType";
import { showContent } from "../../ui/targets/showChest";
import { Novelty, novelties, showName, showWornTitle } from "./profile";

/** Height of the scene above the desk, on a screen of the usual height. */
const ROOM = 891;
/** Distance from the desk's edge up to the rod that carries the painting. */
const ROD = 836;
const BELOW_EAVE = 104;
const HOLD_MS = 1000;

const opens = (panel: PanelName) => () => App.ViewMgr.openPanel(panel);

/** The player's profile. A long press on the figure hides everything else, until the next touch. */
export class RoleMainView extends BaseView.of("Role/Main") {
  private stand: FigureStand;
  /** Whether the present touch has just brought everything else back. */
  private hasEndedShow = false;

  override initSkin(): void {
    this.default_show_hide_animation = true;
    const { frame, btn_body, btn_skin, btn_decorate } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    btn_body.on("touchBegin", this.endShow, this);
    new LongPress(btn_body, this.showFigure, this, HOLD_MS);
    hangBadge(btn_skin, () => novelties(Novelty.skin).length > 0);
    hangBadge(btn_decorate, () => novelties(Novelty.decoration).length > 0);
  }

  override addEvent(): void {
    this.onTaps({
      btn_skin: opens("RoleSkinView"),
      btn_decorate: opens("RoleDecorateView"),
      btn_rename: opens("RoleRenameView"),
      btn_pos: opens("RolePosView"),
      btn_preview: opens("RolePreviewView"),
      btn_lvl: opens("RolePreviewView"),
      btn_vip: this.openVip,
      btn_reward: this.tellReward,
      btn_copy: this.copyId,
    });
    this.onNotices({
      UPDATE_CURR_SKIN_ID: this.changeClothes,
      UPDATE_ROLE_LVL: this.showGrade,
      UPDATE_ROLE_VIP: this.showVip,
      SYNC_RENAME_SUCCEED: this.showName,
      SYNC_ROLE_ADORN_USE: this.showTitle,
      ROLE_INIT_FINISH: this.initData,
    });
  }

  override initData(): void {
    this.sendNotification("HIDE_OR_MAIN_VIEW", false);
    this.pages.c1.selectedPage = "profile";
    this.parts.txt_id.text = App.roleData.id;
    this.stand.show(ownLook());
    this.showName();
    this.showGrade();
    this.showVip();
    this.showTitle();
  }

  override onDispose(): void {
    // Another full screen may have taken its place.
    if (App.ViewMgr.screen === this) this.sendNotification("HIDE_OR_MAIN_VIEW", true);
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
    const { comp_scene } = this.parts.frame.parts;
    const { group_title } = this.parts;
    const rod = comp_scene.y - ROD * comp_scene.scaleY;
    group_title.y = Math.max(BELOW_EAVE, rod - group_title.height / 2);
  }

  // --- who it is ---

  private showName(): void {
    showName(this.parts, App.roleData.name, this.parts.btn_rename);
  }

  private showGrade(): void {
    const { btn_lvl, btn_reward } = this.parts;
    const { lvl, chengHao } = App.roleData;
    btn_lvl.parts.txt_lvl.text = `${lvl}`;
    btn_lvl.title = chengHao;
    const [itemId, count] = pairIn(App.roleData.identityGradeVO?.reward2);
    btn_reward.icon = EuiUtils.getItemUrl(itemId);
    btn_reward.title = `${count}`;
  }

  private showVip(): void {
    this.parts.btn_vip.title = `VIP${App.roleData.vip}`;
  }

  private showTitle(): void {
    showWornTitle(this.parts, App.roleData);
  }

  private changeClothes(): void {
    this.stand.show(ownLook());
    this.stand.rejoice();
  }

  // --- the figure alone ---

  private showFigure(): void {
    if (!this.hasEndedShow) this.pages.c1.selectedPage = "figure";
  }

  private endShow(): void {
    this.hasEndedShow = this.pages.c1.selectedPage === "figure";
    this.pages.c1.selectedPage = "profile";
  }

  // --- what leads on ---

  private openVip(): void {
    if (App.SysOpenMgr.checkIsOpen(EsystemType.Vip, true).val) App.ViewMgr.openPanel("VipMainView");
  }

  private tellReward(): void {
    showContent(this.parts.btn_reward, pairsIn(App.roleData.identityGradeVO?.reward2));
  }

  private copyId(): void {
    if (Util.CopyToClipboard(App.roleData.id)) App.TipsMgr.ErrorInfo("復制成功！");
  }
}
