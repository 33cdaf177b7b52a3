import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { CMerchants } from "../../data/tables";
import { proto } from "../../net/proto";
import { escapeMarkup } from "../../platform/text/markup";
import { MarketUtil } from "./MarketUtil";
import { seatedPicture } from "./seatedPicture";
import { showYield } from "./showYield";

/** Tells that another player has taken the player's seat by argument. */
export class MarketProjectFail extends BaseView.of("Market/MarketProjectFail") {
  static override sample = (): unknown[] => [
    Object.assign(new proto.SCDefeatTip(), {
      ...{ baseProjectId: 4, time: 1500, simpleRole: { name: "柳七郎", headId: 15 } },
      rewardData: [{ baseId: 1013, count: 2250 }],
    }),
  ];

  override extraParams: [loss: proto.SCDefeatTip];

  override initSkin(): void {
    this.default_show_hide_animation = false;
  }

  override addEvent(): void {
    this.onTaps({ btn_close: this.hide, btn_go: this.go });
  }

  override initData(): void {
    const [{ baseProjectId, time, simpleRole, rewardData }] = this.extraParams;
    const minutes = Math.floor(time / 60);
    const { txt_desc, txt_held, txt_name, loader_person, item } = this.parts;
    txt_name.text = simpleRole?.name ?? "";
    loader_person.url = seatedPicture(simpleRole);
    txt_desc.text = App.LangMgr.format(CTextId.cId_419022, [
      escapeMarkup(simpleRole?.name ?? ""),
      CMerchants.take(baseProjectId)?.project_name,
    ]);
    txt_held.text = minutes
      ? App.LangMgr.format(CTextId.cId_419033, [minutes])
      : App.LangMgr.format(CTextId.cId_419032);
    showYield(item, minutes ? rewardData : []);
    MarketUtil.Model.SCDefeatTip = null;
  }

  /** Leads to the project, so that the player can challenge back. */
  private go(): void {
    const [{ projectId }] = this.extraParams;
    MarketUtil.Ctrl.CS_ProjectDetail(projectId);
    this.hide();
  }
}
