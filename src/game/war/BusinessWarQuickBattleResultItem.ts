import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { showPlayer } from "../../ui/players/showPlayer";
import { showSpoils } from "./spoils";

/** The fight of one team. */
export class BusinessWarQuickBattleResultItem extends BaseItemView.of("BusinessWar/QuickBattleResultItem") {
  setData(result: proto.QuickBattleResultData): void {
    const { teamId, simRole, conWin, times, myScore, otherScore, rewardData, powList } = result;
    const { txt_title, txt_conWin, txt_multiple, txt_myScore, txt_otherScore, list_reward } = this.parts;
    this.pages.state.selectedPage = conWin > 0 ? "won" : "lost";
    txt_title.text = `第${teamId + 1}隊`;
    showPlayer({ parts: this.parts }, simRole ?? null);
    txt_conWin.text = `連勝 [size=34][color=#c2361f]${conWin}[/color][/size] 場`;
    txt_multiple.text = `${times}倍獎勵`;
    txt_myScore.text = `我的積分+${myScore}`;
    txt_otherScore.text = `對方積分-${otherScore}`;
    showSpoils(list_reward, rewardData, powList, "_row");
  }
}
