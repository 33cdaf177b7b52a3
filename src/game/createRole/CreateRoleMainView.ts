import { App } from "../../core/App";
import { CVRLogType } from "../../core/CVRLogType";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { Log } from "../../core/Log";
import { coverScreen } from "../../core/load/coverScreen";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CIdentity } from "../../data/tables";
import { ERoleSex } from "../../net/role/ERoleSex";
import { send, sendOnce } from "../../net/send";
import { loadFonts } from "../../platform/text/fonts";
import { SpineAvatar } from "../../ui/spine/SpineAvatar";
import { nameRefusal } from "./nameRefusal";

const JOB = 1;
/** Height of a figure at its own size, with room over its head. */
const FIGURE_HEIGHT = 900;
/** Short screens show a smaller figure, so that the ribbon doesn't hide its head. */
const AROUND_FIGURE = 502;
const FIGURE_ROOM = 715;

/** Where a new player chooses a sex and a name. */
export class CreateRoleMainView extends BaseView.of("CreateRole/Main") {
  private sex: ERoleSex = ERoleSex.MAN;
  /** The name in the field when the server was last asked for another one. */
  private known = "";
  private figure: SpineAvatar | null = null;

  override initSkin(): void {
    this.parts.img_bg.url = PathConfig.getBigBGUrl("G_createRole");
  }

  override addEvent(): void {
    this.onTaps({ btn_random: this.onRandom, btn_login: this.onCreate });
    this.onPages({ ctr_sex: this.onSex });
    this.onNotices({ SYNC_RANDOM_PLAYER_NAME: this.showName });
  }

  override initData(): void {
    Log.CVRLog(CVRLogType.TYPE_6);
    App.ViewMgr.closePanel("LoginMainView");
    // Names have rare characters, which need the rest of the fonts.
    void loadFonts("rest");
    this.updateSkinId();
    coverScreen();
  }

  override askServer(): void {
    if (!this.parts.iTxt_name.text) this.askName();
  }

  override onDispose(): void {
    this.dropFigure();
  }

  /** A name that the player has typed meanwhile stays. */
  private showName(name: string): void {
    const { iTxt_name } = this.parts;
    if (iTxt_name.text === this.known) iTxt_name.text = this.known = name;
  }

  private onSex(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    this.sex = this.pages.ctr_sex.selectedPage === "woman" ? ERoleSex.WOMAN : ERoleSex.MAN;
    this.updateSkinId();
    this.askName();
  }

  private onRandom(): void {
    this.askName();
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
  }

  private askName(): void {
    this.known = this.parts.iTxt_name.text;
    send("CSNameInCreateRole", { sex: this.sex });
  }

  private onCreate(): void {
    const { state, roleInited } = App.NetManager;
    // The new role is already on its way into the game.
    if (state !== "playing" || roleInited) return;
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const roleName = this.parts.iTxt_name.text.trim();
    this.parts.iTxt_name.text = roleName;
    const refusal = nameRefusal(roleName);
    if (refusal) {
      App.TipsMgr.ScaleTips(refusal);
      return;
    }
    const role = { roleName, job: JOB, sex: this.sex, userName: App.accountId };
    if (sendOnce("CSCreateRole", role)) Log.CVRLog(CVRLogType.TYPE_7);
  }

  override onResize(): void {
    super.onResize();
    this.figure?.scaleXY(this.figureScale, this.figureScale);
  }

  private get figureScale(): number {
    const room = Math.min(1, (App.stage.height - AROUND_FIGURE) / FIGURE_ROOM);
    return (this.parts.btn_spine.height / FIGURE_HEIGHT) * room;
  }

  private updateSkinId(): void {
    this.dropFigure();
    const { figureScale: scale } = this;
    const { btn_spine } = this.parts;
    const skin = CIdentity.take(this.sex)?.skin_id ?? 0;
    this.figure = PoolMgr.create(SpineAvatar, "CreateRoleMainView");
    this.figure.setLoadResFunc(() => btn_spine.playTransition("enter"));
    this.figure.setSpine(
      App.roleData.getPlayerSkinUrl(skin),
      btn_spine.width / 2,
      btn_spine.height,
      scale,
      scale,
    );
    btn_spine.addChild(this.figure);
  }

  private dropFigure(): void {
    if (this.figure) PoolMgr.recover(this.figure);
    this.figure = null;
  }
}
