import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { BaseView } from "../../core/view/BaseView";
import { CItem } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { RankTitleDesDict } from "./boards";
import { RankTypeEnum } from "./RankTypeEnum";
import { RankUtil } from "./RankUtil";

/** A board that another feature opens: `App.ViewMgr.openPanel("RankComDialog", [RankTypeEnum.rank_BusyBattle])`. */
export class RankComDialog extends BaseView.of("Rank/RankDialog") {
  static override sample = () => [RankTypeEnum.rank_BusyBattle];

  override extraParams: [type: number];

  override addEvent(): void {
    this.drawnOn("Rank_Update_Info");
  }

  override initData(): void {
    const [type] = this.extraParams;
    const { txt_title0, txt_title1, txt_des0, btn_icon_0, btn_icon_1, txt_item } = this.parts;
    const captions = RankTitleDesDict[type] ?? RankTitleDesDict[RankTypeEnum.rank_wealth];
    this.setTitleStr(captions?.window ?? "");
    txt_title0.text = captions?.name ?? "";
    txt_title1.text = captions?.value ?? "";
    txt_des0.text = captions?.own ?? "";
    this.pages.c1.selectedPage = type === RankTypeEnum.Hunt_COIN_GET ? "items" : "plain";
    btn_icon_0.url = btn_icon_1.url = EuiUtils.getItemUrl(BagConsts.Tara_Stone);
    txt_item.text = CItem.take(BagConsts.Tara_Stone)?.itemName ?? "";
  }

  override askServer(): void {
    RankUtil.Ctrl.CS_getRankMessage(this.extraParams[0]);
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  draw(): void {
    const [type] = this.extraParams;
    const { Model } = RankUtil;
    const { list_show, txt_rank, txt_value } = this.parts;
    const place = Model.getMyRank(type);
    list_show.show(Model.getRankAry(type), (row, data) => row.setData(data, type));
    this.pages.c2.selectedPage = list_show.count ? "list" : "nobody";
    txt_rank.text = place < 0 ? CN.NO_RANK : String(place);
    txt_value.text = EuiUtils.overLength(Model.getMyValue(type));
  }
}
