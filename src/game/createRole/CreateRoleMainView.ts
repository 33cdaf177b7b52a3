import { App } from "../../core/App";
import { CVRLogType } from "../../core/CVRLogType";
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
import { nameRefusal } from "./nameRefusal";

const JOB = 1;

/** Where a new player chooses a sex and a name. */
export class CreateRoleMainView extends BaseView.of("CreateRole/Main") {
  private sex: ERoleSex;

  override initSkin(): void {
    this.sex = ERoleSex.MAN;
    this.parts.img_bg.url = PathConfig.getBigBGUrl("G_createRole");
  }

  override addEvent(): void {
    EventMgr.addEvent(this.contentPane?.getController("ctr_sex"), "change", this.onSex, this);
    EventMgr.addEvent(this.parts.btn_spine.parts.figure, "loaded", this.showFigure, this);
    EventMgr.addClick(this.parts.btn_random, this.onRandom, this);
    EventMgr.addClick(this.parts.btn_login, this.onCreate, this);
    this.addNotification(AppConst.SYNC_RANDOM_PLAYER_NAME, this.showName);
  }

  override initData(): void {
    Log.CVRLog(CVRLogType.TYPE_6);
    this.askName();
    this.updateSkinId();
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

  private showFigure(): void {
    this.parts.btn_spine.playTransition("enter");
  }

  private updateSkinId(): void {
    const skin = CIdentity.take(this.sex)?.skin_id ?? 0;
    this.parts.btn_spine.parts.figure.url = PathConfig.getFullIcon(App.roleData.getPlayerSkinUrl(skin));
  }
}
