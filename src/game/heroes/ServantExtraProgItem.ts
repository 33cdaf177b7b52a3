import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CBeauty } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { showTip } from "../../ui/tips/holdTip";
import { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { confidantTip, skillTip } from "./heroTips";
import { ServantSkillItem } from "./ServantSkillItem";

export enum BlockKind {
  bonds = 1,
  talents,
  skills,
}

export interface Block {
  readonly type: BlockKind;
  readonly title: string;
  /** Ids of confidants for `bonds`, else of skills. */
  readonly idAry: readonly number[];
}

/** A titled row of bonds, talents or skills, as high as it needs to be. A tap explains one. */
export class ServantExtraProgItem extends BaseItemView.of("Servant/ServantExtraProgItem") {
  private block: Block;

  override initSkin(): void {
    this.parts.list.setItemPicker(() =>
      this.block.type === BlockKind.bonds ? "ui://UILibNew/HeadItem_1" : "ui://Servant/ServantSkillItem",
    );
  }

  override addEvent(): void {
    this.onTaps({ list: this.explain });
  }

  set itemData(block: Block) {
    this.block = block;
    const { list, txt_title } = this.parts;
    txt_title.text = block.title;
    list.show(block.idAry, (cell, id) => {
      if (cell instanceof ServantSkillItem) {
        cell.itemData = id;
        return;
      }
      const row = CBeauty.take(id);
      cell.setItemData(row ? PathConfig.getHeadIcon(row.head) : "", row?.beautyName ?? "");
    });
    this.height = this.designHeight + Math.max(0, list.scrollPane.contentHeight - list.designHeight);
  }

  private explain({ index, row }: ItemClick): void {
    const id = this.block.idAry[index] ?? 0;
    showTip(row instanceof PersonHeadItem ? confidantTip(id) : skillTip(id), row);
  }
}
