import { App } from "../../core/App";
import { CVRLogType } from "../../core/CVRLogType";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EventMgr } from "../../core/events/EventMgr";
import { Log } from "../../core/Log";
import { AppConst } from "../../core/notice/AppConst";
import type { GameNotification } from "../../core/notice/GameNotification";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CIdentity } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { ERoleSex } from "../../net/role/ERoleSex";
import { SpineAvatar } from "../../ui/spine/SpineAvatar";
import { nameRefusal } from "./nameRefusal";

const JOB = 1;
/** Of a figure at its own size, with room over its head. */
const FIGURE_HEIGHT = 900;

/** Where a new player chooses a sex and a name. */
export class CreateRoleMainView extends BaseView.of("CreateRole/Main") {
  private sex: ERoleSex;
  private figure: SpineAvatar | null;

  override initSkin(): void {
    this.sex = ERoleSex.MAN;
    this.figure = null;
    this.parts.img_bg.url = PathConfig.getBigBGUrl("G_createRole");
  }

  override addEvent(): void {
    EventMgr.addEvent(this.contentPane?.getController("ctr_sex"), "change", this.onSex, this);
    EventMgr.addClick(this.parts.btn_random, this.onRandom, this);
    EventMgr.addClick(this.parts.btn_login, this.onCreate, this);
    this.addNotification(AppConst.SYNC_RANDOM_PLAYER_NAME, this.showName);
  }

  override initData(): void {
    Log.CVRLog(CVRLogType.TYPE_6);
    this.askName();
    this.updateSkinId();
  }

  override onDispose(): void {
    this.dropFigure();
  }

  private showName({ body }: GameNotification<string>): void {
    this.parts.iTxt_name.text = body;
  }

  private onSex(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    this.sex = this.contentPane?.getController("ctr_sex")?.selectedIndex ? ERoleSex.WOMAN : ERoleSex.MAN;
    this.updateSkinId();
    this.askName();
  }

  private onRandom(): void {
    this.askName();
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
  }

  private askName(): void {
    this.sendNetMsg(NetMsg.CSNameInCreateRole, { sex: this.sex });
  }

  private onCreate(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const roleName = this.parts.iTxt_name.text.trim();
    this.parts.iTxt_name.text = roleName;
    const refusal = nameRefusal(roleName);
    if (refusal) {
      App.TipsMgr.ScaleTips(refusal);
      return;
    }
    this.sendNetMsg(NetMsg.CSCreateRole, { roleName, job: JOB, sex: this.sex, userName: App.accountId });
    Log.CVRLog(CVRLogType.TYPE_7);
  }

  private updateSkinId(): void {
    this.dropFigure();
    const { btn_spine } = this.parts;
    const scale = btn_spine.height / FIGURE_HEIGHT;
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
