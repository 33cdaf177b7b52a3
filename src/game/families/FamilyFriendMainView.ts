import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { ownLook, playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { EsystemType } from "../../ui/open/EsystemType";
import { FamilyFriendUtils } from "./FamilyFriendUtils";

const FIGURE_SCALE = 0.26;
/** Where the scene begins below the eaves, and how high it is on a screen of the usual height. */
const [TOP, ROOM] = [95, 478];
const [LEAST, MOST] = [0.66, 1.25];

/** The families that are linked to the player's by marriage. */
export class FamilyFriendMainView extends BaseView.of("FamilyFriend/FamilyFriendMainView") {
  static override readonly FuncId = EsystemType.Diplomatic_Relations;

  private own: PersonFigure;
  private kin: PersonFigure;

  override initSkin(): void {
    this.keepsChat = true;
    this.layer = LayerMgr.LAYER_VIEW;
    const { frame } = this.parts;
    const { comp_own, comp_kin } = frame.parts.comp_scene.parts;
    this.own = new PersonFigure(comp_own, FIGURE_SCALE);
    this.kin = new PersonFigure(comp_kin, FIGURE_SCALE);
    this.kin.onCome = () => this.kin.act("wave");
  }

  override addEvent(): void {
    this.onTaps({
      btn_manager: () => App.ViewMgr.openPanel("FamilyFriendManagerView"),
      btn_history: () => App.ViewMgr.openPanel("FamilyFriendLettleHistoryView"),
    });
    this.drawnOn("FRIEND_LIST_UPDATE", "FRIEND_LIST_DELUPDATE", "FRIEND_LIST_HISTORY");
  }

  override initData(): void {
    this.own.show(ownLook());
    this.parts.list.scrollToItem(0);
  }

  override askServer(): void {
    FamilyFriendUtils.Ctrl.reqCSGetFriendList();
  }

  override onResize(): void {
    super.onResize();
    const { comp_scene } = this.parts.frame.parts;
    comp_scene.scaleX = comp_scene.scaleY = Math.max(LEAST, Math.min((comp_scene.y - TOP) / ROOM, MOST));
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  draw(): void {
    const families = FamilyFriendUtils.getFFlist();
    const [closest] = families;
    EuiUtils.showRedPoint(this.parts.btn_history, FamilyFriendUtils.checkHasRedPoint());
    this.parts.txt_count.text = `${families.length}/${FamilyFriendUtils.maxFFlen}`;
    this.parts.list.show(families, (row, family) => row.setData(family));
    this.pages.state.selectedPage = families.length ? "list" : "nobody";
    this.kin.show(closest ? playerLook(closest.simpleRoleDate) : null);
  }
}
