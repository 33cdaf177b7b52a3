import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { listsIn } from "../../data/lists";
import { CQuality } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import type { BagData } from "../../ui/items/BagData";
import { BagUtils } from "../../ui/items/BagUtils";
import { EBagType } from "../../ui/items/EBagType";

const green = (text: string | number) => `[color=#40ad66]${text}[/color]`;

/** What a book does for a hero; for any other item, its description in the table. */
function effectOf({ _staticVo: row }: BagData): string {
  if (!row) return "";
  const isForHeroes = row.type === EBagType.UP_ITEM && row.subType === BagConsts.SUBTYPE_1;
  const effect = isForHeroes && CQuality.take(row.qualityId)?.dec;
  if (!effect) return row.dec;
  const [gains] = listsIn(row.params);
  return Util.format(effect, [gains?.[0]]);
}

/** A book, how many the player has, and what it does. */
export class ServantUseItem extends BaseItemView.of("Servant/useItem") {
  /** Called when the player wants to use the item. */
  onUse: () => void;

  override addEvent(): void {
    this.onTaps({ btn_use: () => this.onUse() });
  }

  set itemData(record: BagData) {
    const { item, txt_name, txt_has, txt_effect } = this.parts;
    item.setData(record);
    item.isShowNum = false;
    txt_name.text = record._staticVo?.itemName ?? "";
    txt_has.text = `拥有:${green(BagUtils.getCountById(record.id))}`;
    txt_effect.text = `效果:${green(effectOf(record))}`;
  }
}
