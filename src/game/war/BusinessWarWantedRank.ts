import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { restForOthers } from "../../ui/targets/showTarget";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";
import { showStock } from "./wanted";

const BOARD = RankTypeEnum.rank_BusyBattle;

/** The best of the war. The player chooses one of them to be chased. */
export class BusinessWarWantedRank extends BaseView.of("BusinessWar/WantedRank") {
  override addEvent(): void {
    this.drawnOn("Rank_Update_Info");
  }

  override initData(): void {
    showStock(this.parts);
  }

  override askServer(): void {
    RankUtil.Ctrl.CS_getRankMessage(BOARD);
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  draw(): void {
    const { list } = this.parts;
    const places = RankUtil.Model.getRankAry(BOARD);
    list.show(places, (row, place, index) => row.setData(place, index));
    const ids = places.map(({ simpleRoleDate }) => simpleRoleDate?.roleId);
    restForOthers(list, ids);
    this.pages.c1.selectedPage = list.count ? "filled" : "empty";
  }
}
