import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { CMerchants } from "../../data/tables";
import { proto } from "../../net/proto";
import { ownFace } from "../../ui/players/showPlayer";
import { MarketUtil } from "./MarketUtil";
import { seatedPicture } from "./seatedPicture";
import { showYield } from "./showYield";

/** A project in which the player had a seat is over. */
export class MarketProjectWin extends BaseView.of("Market/MarketProjectWin") {
  static override sample = (): unknown[] => [
    Object.assign(new proto.SCProjectFinish(), {
      ...{ baseProjectId: 4, time: App.TimerMgr.serverUnixTimeSec - 7200 },
      rewardData: [{ baseId: 1013, count: 13_200 }],
    }),
  ];

  override extraParams: [finish: proto.SCProjectFinish];

  override initSkin(): void {
    this.default_show_hide_animation = false;
  }

  override initData(): void {
    const [{ baseProjectId, time, rewardData }] = this.extraParams;
    const minutes = Math.floor((App.TimerMgr.serverUnixTimeSec - time) / 60);
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_419021, [
      CMerchants.take(baseProjectId)?.project_name,
      minutes,
    ]);
    this.parts.txt_name.text = App.roleData.name;
    this.parts.loader_person.url = seatedPicture(ownFace());
    showYield(this.parts.item, rewardData);
    MarketUtil.Model.SCProjectFinish = null;
  }
}
