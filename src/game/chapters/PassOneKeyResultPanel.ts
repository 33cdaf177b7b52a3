import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { CInspire, CItem } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { PassConst } from "./PassConst";
import { PassUtil } from "./PassUtil";

const REPUTATION = 1007;
const SPENT = "#EA3F3F";
const inspireItem = () => CInspire.take(PassConst.InspireType_1)?.cost_type ?? 0;

export class PassRunGain extends BaseItemView.of("Pass/PassRunGain") {
  override sound = "";

  show(itemId: number, count: number): void {
    const row = CItem.take(itemId);
    const amount = EuiUtils.overLength(count);
    const isSpent = itemId === BagConsts.Sliver_Coin || itemId === inspireItem();
    this.icon = EuiUtils.getItemUrl(itemId);
    this.title = `${row?.itemName ?? ""}:${isSpent ? `[color=${SPENT}]-${amount}[/color]` : amount}`;
  }

  showEvents(count: number): void {
    this.icon = "";
    this.title = `觸發事件${count}個`;
  }
}

/** Shows what a run has brought, and how far it has led. */
export class PassOneKeyResultPanel extends BaseView.of("Pass/PassOneKeyResult") {
  private rows: [itemId: number, count: number][] = [];

  override initSkin(): void {
    this.parts.list_reward.setRenderer((index, row) => {
      const [itemId, count] = this.rows[index] ?? [0, 0];
      if (itemId) row.show(itemId, count);
      else row.showEvents(PassUtil.Model.oneKeyEventCount);
    });
  }

  override initData(): void {
    const model = PassUtil.Model;
    model.oneKeySignShow = false;
    const place = (chapter: number, section: number) =>
      `${chapter}-${Math.min(PassConst.SmallPass, section)}`;
    this.parts.txt_pass_0.text = place(model.signChapterId, model.signPassId);
    const { chapterId = 1, sectionId = 1 } = model.passInfo ?? {};
    this.parts.txt_pass_1.text = place(chapterId, sectionId);
    this.rows = this.sumUp();
    this.parts.list_reward.count = this.rows.length + 1;
  }

  /** The gains by item: always the same four first, then all others. */
  private sumUp(): [itemId: number, count: number][] {
    const always = [BagConsts.Sliver_Coin, BagConsts.Know_Coin, REPUTATION, inspireItem()];
    const sums = new Map(always.map((itemId) => [itemId, 0]));
    for (const { baseId, count } of PassUtil.Model.oneKeyReward) {
      sums.set(baseId, (sums.get(baseId) ?? 0) + Number(count));
    }
    const rows = [...sums];
    return [...rows.slice(0, always.length), ...rows.slice(always.length).sort(([a], [b]) => a - b)];
  }
}
