import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { boardSign, RankTypeNameDict } from "./boards";
import { goForBoard } from "./goForBoard";
import { RankUtil } from "./RankUtil";

const NOWHERE = -1;

/** Smaller places are better; a player who comes onto the board has risen. */
export function changeOf({ lastRank, curRank }: proto.UpdateRank): "risen" | "same" | "fallen" | "gone" {
  if (curRank === NOWHERE) return "gone";
  if (lastRank === NOWHERE || curRank < lastRank) return "risen";
  return curRank === lastRank ? "same" : "fallen";
}

const placeText = (place: number) => (place === NOWHERE ? "未上榜" : String(place));

export class RankChangedItem extends BaseItemView.of("Rank/RankChangedItem") {
  private type: number;

  override addEvent(): void {
    this.onTaps({ btn_go: () => goForBoard(this.type, "RankChangedPanel") });
  }

  setData(change: proto.UpdateRank): void {
    this.type = change.type;
    const { loader_type, txt_board, txt_title_0, txt_title_1 } = this.parts;
    loader_type.url = boardSign(change.type);
    txt_board.text = RankTypeNameDict[change.type] ?? "";
    txt_title_0.text = placeText(change.lastRank);
    txt_title_1.text = placeText(change.curRank);
    this.pages.c1.selectedPage = changeOf(change);
  }
}

/** Shows how the player's places have changed. Comes once, when the boards are first opened. */
export class RankChangedPanel extends BaseView.of("Rank/RankChanged") {
  override addEvent(): void {
    this.onNotices({ Rank_Changed_Rank_Info: this.draw });
  }

  override initData(): void {
    RankUtil.Model.isOpenChangedView = true;
  }

  override askServer(): void {
    RankUtil.Ctrl.CSLastRankUpdate();
  }

  private draw({ rankData }: proto.SCLastRankUpdate): void {
    const changes = [...rankData].sort((a, b) => a.type - b.type);
    this.parts.list_show.show(changes, (row, change) => row.setData(change));
  }
}
