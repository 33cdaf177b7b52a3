import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { CItem } from "../../data/tables";
import type { PreviewRow } from "../../net/role/gradePreview";
import { putGridItem } from "../../ui/items/cells";
import { type Grade, showFlag, showGain, unlockText, unlockTextAcross } from "./grades";
import { PagedCards } from "./PagedCards";

/** How much lower the reward lies on the card of a grade that unlocks nothing. */
const LOWER = 44;

/** What each grade brings; the next one shows first. */
export class RolePreviewView extends BaseView.of("Role/RolePreview") {
  private cards: PagedCards;

  override initSkin(): void {
    const { list } = this.parts;
    this.cards = new PagedCards(this.parts, list);
    list.setRenderer((index, card) => {
      const grade = App.roleData.allIdentityGradeArr[index];
      if (grade) card.setData(grade);
    });
  }

  override initData(): void {
    const { lvl, allIdentityGradeArr } = App.roleData;
    this.cards.begin(allIdentityGradeArr.length, Math.min(lvl, allIdentityGradeArr.length - 1));
  }
}

export class RolePreviewItem extends BaseItemView.of("Role/RolePreviewItem") {
  setData(grade: Grade): void {
    const { comp_flag, group_reward, loader_reward, txt_reward, txt_count, txt_unlock, list } = this.parts;
    showFlag(comp_flag, grade);
    const [itemId, count] = pairIn(grade.reward1);
    group_reward.visible = !!itemId;
    loader_reward.url = itemId ? EuiUtils.getItemUrl(itemId) : "";
    txt_reward.text = CItem.take(itemId)?.itemName ?? "";
    txt_count.text = count > 1 ? `${count}` : "";
    txt_unlock.text = unlockTextAcross(grade.id);
    group_reward.y = group_reward.designY + (txt_unlock.text ? 0 : LOWER);
    fillGains(list, grade.id);
  }
}

/** The card below the stairs. It is given a grade, and tells what the next one brings. */
export class RolePreviewItem2 extends BaseItemView.of("Role/RolePreviewItem2") {
  setData({ id }: Grade): void {
    const { item_reward, txt_unlock, list } = this.parts;
    const next = App.roleData.getIdentityGrade(id + 1);
    const reward = pairIn(next?.reward1);
    item_reward.visible = !!reward[0];
    if (reward[0]) putGridItem(item_reward, reward);
    txt_unlock.text = next ? unlockText(next.id) : "";
    fillGains(list, id + 1);
  }
}

export class RolePreviewInfoItem extends BaseItemView.of("Role/RolePreviewInfoItem") {
  override sound = "";

  setData(row: PreviewRow): void {
    [this.parts.txt_value.text = ""] = showGain(this, row);
  }
}

function fillGains(list: RolePreviewItem["parts"]["list"], level: number): void {
  list.show(App.roleData.getRolePreviewInfo(level), (line, row) => line.setData(row));
}
