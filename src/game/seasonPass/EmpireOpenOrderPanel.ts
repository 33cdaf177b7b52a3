import { CoinUtils } from "../../core/text/CoinUtils";
import { RechargeOnlyIdEnum } from "../../core/text/RechargeOnlyIdEnum";
import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import { FigureStand } from "../../ui/figures/FigureStand";
import { BagConsts } from "../../ui/items/BagConsts";
import { featuredAt } from "./featured";
import { type PassLevel, partAt } from "./passLevels";
import { RecruitWealthUtil } from "./RecruitWealthUtil";
import { showSections } from "./RewardSection";

/** Height of the scene above the edict, on a screen of the usual height. */
const ROOM = 465;

const gainsOf = (rows: readonly PassLevel[]) =>
  rows.flatMap(({ reward, high_reward }) => [...pairsIn(reward), ...pairsIn(high_reward)]);

/** What buying the paid track brings at once, and what can be earned afterwards. */
export class EmpireOpenOrderPanel extends BaseView.of("RecruitWealth/EmpireOpenOrder") {
  private stand: FigureStand;

  override initSkin(): void {
    this.stand = new FigureStand(this.parts.frame, ROOM);
  }

  override addEvent(): void {
    this.onTaps({ btn_buy: () => RecruitWealthUtil.Ctrl.CS_BuyHightSv() });
    this.drawnOn("EmpireOrder_Update_Info");
  }

  draw(): void {
    const { rows } = RecruitWealthUtil.Model;
    const [[, points] = [0, 0]] = pairsIn(rows[0]?.high_reward);
    const [atOnce, later] = partAt(rows, points);
    showSections(this.parts.list, [
      ["购买立即解锁", gainsOf(atOnce).filter(([itemId]) => itemId !== BagConsts.empire_point)],
      ["奖励激活", gainsOf(later)],
    ]);
    const last = rows.at(-1);
    this.stand.show(last ? featuredAt(last).look : null);
    this.showPrice();
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  private showPrice(): void {
    const { btn_buy } = this.parts;
    const { isBuyOrder, rows } = RecruitWealthUtil.Model;
    btn_buy.title = isBuyOrder ? "已開通" : CoinUtils.getRealMoney(RechargeOnlyIdEnum.empire_id, true);
    btn_buy.enabled = rows.length > 0 && !isBuyOrder;
  }
}
